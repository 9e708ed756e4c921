/*
 * Takes a voice message from the microphone to the server. StartRecord checks the gold and asks
 * for permission, and Record then opens the microphone and starts the countdown. FinishRecording
 * turns what was heard into _record, and Upload charges the price, encodes and sends it. The
 * control's own visibility marks it as busy, and Hide drops the recording.
 */
using Avalonia.Controls.Primitives;

namespace Vell.Client;

/// <summary>Records a voice message and sends it for gold. It is visible, in place of the line to type into, from the start to the sending.</summary>
public sealed partial class SoundRecorder : DockPanel
{
    const int MaxRecordTime = HouseRules.LongestVoiceSeconds;
    const string Countdown = "SoundRecord";

    IMicrophone? _microphone;
    Recording? _record;

    public SoundRecorder()
    {
        InitializeComponent();
        CancelButton.Click += (_, _) => FinishRecording(cancelled: true);
        SendButton.Click += (_, _) => Upload();
        // Hiding the control by any way cancels, so the microphone does not stay open.
        this.WhenHidden(() => FinishRecording(cancelled: true));
    }

    /// <summary>Whom it goes to; empty for the table.</summary>
    public Func<string> Receiver { get; set; } = () => "";

    public bool isRecording => _microphone is not null;
    public bool isUploading => Loader.IsVisible;

    internal Func<int, IMicrophone?> OpenMicrophone { get; set; } = SystemMicrophone.Open;

    static int SoundSendGoldAmount => Values.SettingsOrDefaults.Config.Limits.SoundSendGoldAmount;

    public void StartRecord()
    {
        if (IsVisible) return;
        if (Values.MyInfo.Gold < SoundSendGoldAmount) Toast.Tell("🪙", "Chat/NeedGold");
        else MicrophonePermission.Ask(Record);
    }

    /// <summary>A recording of a second or less is a slip of the hand.</summary>
    public void FinishRecording(bool cancelled)
    {
        Timer.StopAndRemove(Countdown);
        Filler.KillTweens();
        RecordingImage.KillTweens();
        RecordingImage.Opacity = 1;
        RecordingImage.Of = "check-circle";
        // Runs again from Upload after the countdown has ended; the microphone is null by then,
        // and the finished recording is kept.
        if (_microphone is not null) _record = new(_microphone.Heard(), Channels: 1, IMicrophone.Rate);
        _microphone?.Dispose();
        _microphone = null;
        // In one channel, Rate samples make one second, so a recording of exactly a second is
        // dropped too.
        if (cancelled || _record is not { Samples.Length: > IMicrophone.Rate }) Hide();
    }

    /// <summary>One that does not arrive stays, to be sent again.</summary>
    public void Upload()
    {
        FinishRecording(cancelled: false);
        if (_record is not { } record)
        {
            Toast.Tell("🎙️", "Chat/VoiceTooShort");
            return;
        }
        // Whole seconds, rounded down: 2.9 seconds are sent as 2.
        var request = new SendMessageRequestFrom { Type = MessageType.Audio, ToId = Receiver(), Data = $"{record.Samples.Length / record.Frequency}" };
        var payer = Values.MyInfo;
        // Gold may have been spent during the recording. With 3 left and a price of 5, 3 are
        // taken, and the same 3 return on failure.
        var price = Math.Min(payer.Gold, SoundSendGoldAmount);
        payer.Gold -= price; // now, since a record that comes before the reply contains it
        SetUploading(true);
        // Encoding runs off the interface thread, and Clock.Post brings the result back. A failed
        // encoding ends like a failed upload.
        Task.Run(() => WavToMp3.ConvertWavToMp3(record)).ContinueWith(encoding => Clock.Post(() =>
        {
            if (encoding.IsCompletedSuccessfully) Api.UploadAudio(encoding.Result, request, Finished);
            else Finished(false);
        }));

        void Finished(bool isSent)
        {
            if (!isSent)
            {
                payer.Gold += price;
                Toast.Tell("📡", "Chat/VoiceNotSent");
            }
            // The refund above is due in any case, but the controls are left alone if this
            // recording was dropped meanwhile.
            if (_record != record) return;
            if (isSent) Hide();
            else SetUploading(false);
        }
    }

    void Record()
    {
        // The answer about permission can come after the surrounding chat was closed.
        if (Parent is not Control { IsShown: true }) return;
        if ((_microphone = OpenMicrophone(MaxRecordTime)) is null)
        {
            Toast.Tell("🎙️", "Chat/NoMicrophone");
            return;
        }
        Price.Text = $"{SoundSendGoldAmount} <sprite name=gold>";
        SetUploading(false);
        this.FadeIn();
        // Fills in real time over the same span as the countdown, so both end together.
        Filler.To(RangeBase.ValueProperty, 1, MaxRecordTime).From(0).Ease(Ease.Linear).RealTime();
        RecordingImage.Of = "microphone";
        RecordingImage.FadeTo(1, 0.5).From(0).Ease(Ease.Linear).Forever(Loop.Yoyo);
        Timer.StartNew(new()
        {
            TimerName = Countdown,
            TimeLeft = MaxRecordTime,
            StartOnTick = true,
            destroyCheck = this,
            OnTick = left => TimeLeft.Text = Use.ToMinutesText(MaxRecordTime - (long)left),
            OnEnd = _ => FinishRecording(cancelled: false),
        });
    }

    void SetUploading(bool on)
    {
        Loader.IsVisible = on;
        // A message under way can be neither sent twice nor cancelled by its buttons.
        SendButton.IsVisible = CancelButton.IsEnabled = !on;
    }

    void Hide()
    {
        _record = null;
        this.KillTweens();
        IsVisible = false;
    }
}
