/*
 * Lets the user allow or block one kind of contact for the player last given to Show. A click
 * sends the wish to the server; the answer is written into that player's Blocks, and Show then
 * redraws from the record.
 */
namespace Vell.Client;

/// <summary>Whether one kind of contact from a player is allowed. It always ends up showing what the server holds.</summary>
public sealed partial class BlockToggle : View
{
    /// <summary>
    /// Indexed by the number of the BlockType, so the order must follow that enum.
    /// </summary>
    static readonly string[] Pictures = ["🤝", "🃏", "🎁", "💬", "💰", "👀"];
    readonly BlockType _kind;
    PlayerProfile _player = new();

    public BlockToggle(BlockType kind)
    {
        InitializeComponent();
        _kind = kind;
        Emblem.Of = Pictures[(int)kind];
        Label.TranslationName = $"Report/Allow/{kind}";
        // The switch stands for "allowed" while the server is told "blocked", hence the inversion.
        Toggle.Click += (_, _) => OnBlockValueChange(isBlock: Toggle.IsChecked != true);
    }

    public void Show(PlayerProfile player)
    {
        _player = player;
        var isBlocked = player.Blocks?.Contains((int)_kind) == true;
        Toggle.IsChecked = !isBlocked;
        BlockedImg.IsVisible = isBlocked;
        ExtraText.Text = Localization.Text(isBlocked ? "General/No" : "General/Yes", style: Style.ToUpper);
        ExtraText.Foreground = Palette.Brush(isBlocked ? "InkLoss" : "InkGain");
    }

    public void OnBlockValueChange(bool isBlock)
    {
        // Held until the answer comes, since Show may replace _player meanwhile: the reply belongs
        // to the player it was asked about, the redraw to the one now shown.
        var player = _player;
        Toggle.Send<bool>((reply, failed) => Api.User.Block(player.UserId, _kind, isBlock, reply, failed), Answered, () => Show(_player));

        void Answered(bool isBlocked)
        {
            (player.Blocks ??= []).Remove((int)_kind);
            if (isBlocked) player.Blocks.Add((int)_kind);
            if (isBlocked != isBlock) ProfileTexts.TellRefusal();
            Show(_player);
        }
    }
}
