namespace Vell.Client;

/// <summary>Lets the owner change who may come to the table. The table itself changes when the server says so.</summary>
public sealed partial class ChangeAccessType : PopupView
{
    RoomAccessType _startAccessType, _accessType;
    string _password = "";

    public ChangeAccessType()
    {
        InitializeComponent();
        Types.Picked += OnAccessTypeValueChange;
        SaveButton.Click += (_, _) => Save();
    }

    public void Show()
    {
        _password = "";
        Choose(_startAccessType = Values.Scripts.Room?.Info?.AccessType ?? RoomAccessType.Public);
        Open();
    }

    public void Hide() => Close();

    public void OnAccessTypeValueChange(RoomAccessType type)
    {
        Choose(type);
        if (type == RoomAccessType.Private) new NewPassword(_password, password => _password = password, CancelPassword).Open(Parent as Panel);
    }

    /// <summary>A private table is always saved, since its password may be new; for an empty one the server keeps the old.</summary>
    public void Save()
    {
        if (_accessType == RoomAccessType.Private || _accessType != _startAccessType) Connection.SetAccessType(_accessType, _password);
        Hide();
    }

    void CancelPassword()
    {
        _password = "";
        Choose(_startAccessType);
    }

    void Choose(RoomAccessType type)
    {
        Types.Light(_accessType = type);
        Meaning.TranslationName = $"CreateRoom/AccessMeaning/{(int)type}";
        SaveButton.IsVisible = AccessPicker.MayChoose(type);
        VipTile.IsVisible = !SaveButton.IsVisible;
    }
}
