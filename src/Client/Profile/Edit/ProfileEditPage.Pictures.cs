using Avalonia.Media.Imaging;

namespace Vell.Client;

// The sources of a picture. What is marked as in use always follows from the profile's record.
public sealed partial class ProfileEditPage
{
    const int NoAvatar = -1;
    string _randomPictureId = "";

    public GetMediaFromDisk Disk => field ??= new(this);

    /// <summary>False, and on the way to the store, when the gold for an upload is missing.</summary>
    public bool CanUpload() => CanPay(Prices.PictureUploadGoldAmount, DiskPicture.Price);

    /// <summary>Shows the picture at once; the old one comes back if the server does not take it. The gold it takes, it tells itself.</summary>
    public void OnImageUpload(bool isFree, Bitmap picture)
    {
        if (this.IsGone || DiskPicture.IsLocked || !isFree && !CanUpload()) return;
        var source = isFree ? RandomPicture : DiskPicture;
        if (isFree) NextRandomPicture();
        if (Shown.IsCurrentUser()) PlayerCard.ProfileImage.Source = picture;
        DiskPicture.Lock();
        RandomPicture.Lock();
        Api.User.PictureUpload(isFree, picture, isTaken =>
        {
            if (!isTaken) Toast.Tell("🖼️", "UserProfile/UploadFailed");
            if (this.IsGone) return;
            DiskPicture.Unlock();
            RandomPicture.Unlock();
            Flash(source.Price, isTaken);
            if (isTaken) Audio.PlayOneShot(Audio._audio.Inbox_Accept);
            else TakeBackPicture();
        });
    }

    /// <summary>Marks the picture of the profile's record, and shows the sources that the player has.</summary>
    public void ButtonObjs()
    {
        var me = Values.MyInfo;
        FacebookPicture.Show(me.FacebookPicture, Shown.Picture);
        UploadPicture.Show(me.UploadPicture, Shown.Picture);
        AvatarsVAV.Mark(Shown.Picture);
    }

    void ConnectPictures()
    {
        FacebookPicture.Click += (_, _) => SetPicture(Api.PictureType.Facebook, NoAvatar, Values.MyInfo.FacebookPicture);
        UploadPicture.Click += (_, _) => SetPicture(Api.PictureType.Upload, NoAvatar, Values.MyInfo.UploadPicture);
        AvatarsVAV.Chosen += name => SetPicture(Api.PictureType.Avatar, FlagsVAV.AvatarNumber(name), name);
        DiskPicture.Click += (_, _) => Disk.GetMedia();
        DiskPicture.Face.Face = "📷";
        RandomPicture.Face.Face = "🎲";
        RandomPicture.Click += (_, _) =>
        {
            if (RandomPicture.Face.Source is Bitmap loaded) OnImageUpload(isFree: true, loaded);
        };
    }

    void ShowPictures()
    {
        FacebookPicture.Badge.Text = Master.LastOauth?.Sn == SN.Gmail ? "G" : "f";
        FacebookPicture.BadgeDisc.IsVisible = true;
        DiskPicture.Price.Text = $"{Prices.PictureUploadGoldAmount}<sprite name=gold>";
        RandomPicture.Price.Text = Localization.Text("UserProfile/Free");
        ButtonObjs();
        NextRandomPicture();
    }

    void SetPicture(Api.PictureType type, int avatar, string? wanted)
    {
        if (string.IsNullOrEmpty(wanted) || wanted == Shown.Picture || AvatarsVAV.IsLocked) return;
        AvatarsVAV.Mark(wanted);
        AvatarsVAV.Send<string>((reply, failed) => Api.User.SetPicture(type, avatar, reply, failed), taken =>
        {
            if (taken == "") ProfileTexts.TellRefusal();
            else Changed(profile => profile.Picture = taken);
            ButtonObjs();
        }, ButtonObjs);
    }

    void TakeBackPicture()
    {
        PlayerCard.ProfileImage.Reference = null; // or it would think that it shows this one already
        PlayerCard.ProfileImage.Reference = Shown.Picture;
    }

    void NextRandomPicture()
    {
        var id = _randomPictureId = Use.RndmStr(10);
        RandomPicture.IsEnabled = false;
        RemotePictures.Load($"{Master.Settings.RandomPictureUrl}/{ProfileRules.PictureSide}/{ProfileRules.PictureSide}?r={id}", picture =>
        {
            if (id != _randomPictureId || this.IsGone) return;
            RandomPicture.Face.Source = picture;
            RandomPicture.IsEnabled = picture is not null;
        });
    }
}
