using Avalonia.Input;

namespace Vell.Client;

/// <summary>A card of the game list. A press brings it to the middle; there it shows its details, and a press is its own.</summary>
public partial class LobbyButtonItem : View
{
    const double WordsDrop = -52;

    static readonly string[] SnowPictures = ["❄️", "⛄", "🎄"];

    /// <summary>Comes in when the card is first seen: most of the many cards lie out of sight, and to style them all holds the lobby up.</summary>
    readonly object? _face;
    bool _isOpen;
    double _distance;

    public LobbyButtonItem()
    {
        InitializeComponent();
        (_face, Content) = (Content, null);
        Words.Y = WordsDrop;
        this.WhileShown(() =>
        {
            Localization.OnLocalizationChanged += Write;
            if (Model is not null) Write();
        }, () => Localization.OnLocalizationChanged -= Write);
    }

    protected LobbyButtonItem(ModernLobbyGroupsVAV list) : this() => List = list;

    public LobbyGroupModel Model { get; private set; } = null!;
    public int VAVIndex { get; private set; }

    protected ModernLobbyGroupsVAV List { get; } = null!;

    /// <summary>Whether a picture from the server tells all that the card's own words tell.</summary>
    protected virtual bool HasNameInPicture => true;

    /// <summary>Whether it has figures to show while it is selected.</summary>
    bool HasDetails => Model.GameMode is not null;

    public virtual void Initialize(LobbyGroupModel model, int index)
    {
        (Model, VAVIndex) = (model, index);
        Snow.IsVisible = Values.Config.NoelConcept;
        Snow.Of ??= SnowPictures[Random.Shared.Next(SnowPictures.Length)];
        Download(bg, model.imageUrl, () =>
        {
            Art.IsVisible = !bg.IsVisible;
            Words.IsVisible = Art.IsVisible || !HasNameInPicture;
        });
        Write();
    }

    /// <summary>Shows or hides what only the selected cell tells.</summary>
    public void ArrangeInfo(bool enable)
    {
        if (enable == _isOpen) return;
        _isOpen = enable;
        if (HasDetails)
        {
            Words.KillTweens();
            stakeView.KillTweens();
            Words.MoveTo(0, enable ? 0 : WordsDrop, enable ? 0.25 : 0.12);
            stakeView.FadeTo(enable ? 1 : 0, enable ? 0.25 : 0.08).Delay(enable ? 0.08 : 0);
        }
        if (enable) OnSelected();
        else OnDeselected();
    }

    /// <param name="distance">From the middle, in places.</param>
    public void PerspectiveUpdate(double distance)
    {
        _distance = distance;
        Motto.Opacity = distance < 1.5 ? 1 : 0; // further back the neighbour covers its first or last words
        Glow.Opacity = Math.Max(0, 1 - 2 * distance);
        Shade.Opacity = Math.Min(distance, 2) * (IsPointerOver ? 0 : 0.12);
        (Glow.IsVisible, Shade.IsVisible) = (Glow.Opacity > 0, Shade.Opacity > 0);
    }

    /// <summary>Tells on the slider's dots what it knows of its stake levels.</summary>
    public virtual void MarkDots(IReadOnlyList<StakeDotObj> dots) { }

    public virtual void StakeChanged(StakeItem level) { }

    public virtual void PressedAction() => PlayNow();

    public virtual void PlayNow() => AnalyticsEvents.EventSend("LobbyPlayNowClick");

    public virtual void ShowRoomList()
    {
        Audio.PlayOneShot(Audio._audio.PlayNowButton);
        Values.Scripts.Lobby?.OpenTables(Model.Mode);
    }

    /// <summary>Writes its texts in the player's language.</summary>
    protected virtual void Write() { }

    protected virtual void OnSelected() => Art.Flourish();

    protected virtual void OnDeselected() => Art.CompleteTweens();

    protected void Dress(ModeLook look)
    {
        Ground.Colour = look.Colour;
        Art.Show(look);
    }

    protected void ShowFigures(string left, string right)
    {
        if (_isOpen && left != LeftFigure.Text)
        {
            foreach (var figure in (Control[])[LeftFigure, RightFigure]) Use.BumpAnim(figure, 0.85, 1, 0.4);
        }
        (LeftFigure.Text, RightFigure.Text) = (left, right);
    }

    protected void ShowTimeLeft(string? time) => (Timer.Content, Timer.IsVisible) = (time, time is not null);

    /// <summary>The view shows only once its picture has come.</summary>
    protected static void Download(RawImageValue view, string? address, Action? changed = null)
    {
        if (view.Value == address) return;
        view.ClearValue();
        Show(false);
        Use.Download(view, address, done: () => Show(view.Value != ""));

        void Show(bool isThere)
        {
            view.IsVisible = isThere;
            changed?.Invoke();
        }
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsVisibleProperty && IsVisible) Content = _face;
    }

    protected override void OnPointerEntered(PointerEventArgs e) => PerspectiveUpdate(_distance);

    protected override void OnPointerExited(PointerEventArgs e) => PerspectiveUpdate(_distance);

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        if (!e.Properties.IsLeftButtonPressed) return;
        e.Pointer.Capture(this);
        Press(true);
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        if (!Ring.IsVisible) return;
        Press(false);
        if (!new Rect(Bounds.Size).Contains(e.GetPosition(this))) return;
        if (_isOpen) PressedAction();
        else List.OnClick(VAVIndex);
    }

    protected override void OnPointerCaptureLost(PointerCaptureLostEventArgs e) => Press(false);

    void Press(bool isDown)
    {
        if (isDown == Ring.IsVisible) return;
        Ring.IsVisible = isDown;
        containerRect.KillTweens();
        containerRect.ScaleTo(isDown ? 0.975 : 1, 0.12);
    }
}
