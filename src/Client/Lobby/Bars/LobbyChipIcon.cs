namespace Vell.Client;

/// <summary>The chips beside the balance, or the special picture that the remote configuration names for them.</summary>
public sealed class LobbyChipIcon : View
{
    readonly ChipStack _usual = new() { Amount = 300_000 };
    readonly RawImageValue ChipImage = new() { IsVisible = false };
    readonly Rays ChipParticle = new() { IsVisible = false, Margin = new(-10) };

    public LobbyChipIcon() => Content = new Panel { Children = { ChipParticle, _usual, ChipImage } };

    protected override void OnCreated()
    {
        if (Values.LobbyChip is not { } chip) return;
        Use.Download(ChipImage, chip.Url, useOldTexture: false, done: () =>
        {
            if (ChipImage.Value == "") return;
            (ChipImage.IsVisible, _usual.IsVisible, ChipParticle.IsVisible) = (true, false, chip.IsParticleActive);
            if (chip.IsParticleActive) ChipParticle.ScaleTo(1.5, 1).Forever(Loop.Yoyo);
        });
    }
}
