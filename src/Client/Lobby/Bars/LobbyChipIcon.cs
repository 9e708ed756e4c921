namespace Vell.Client;

/// <summary>The chips beside the balance, or the special picture that the remote configuration names for them.</summary>
public sealed class LobbyChipIcon : View
{
    readonly ChipStack _usual = new() { Amount = 300_000 };
    readonly RawImageValue _chipImage = new() { IsVisible = false };
    readonly Rays _chipParticle = new() { IsVisible = false, Margin = new(-10) };

    public LobbyChipIcon() => Content = new Panel { Children = { _chipParticle, _usual, _chipImage } };

    protected override void OnCreated()
    {
        if (Values.LobbyChip is not { } chip) return;
        Use.Download(_chipImage, chip.Url, useOldTexture: false, done: () =>
        {
            if (_chipImage.Value == "") return;
            (_chipImage.IsVisible, _usual.IsVisible, _chipParticle.IsVisible) = (true, false, chip.IsParticleActive);
            if (chip.IsParticleActive) _chipParticle.ScaleTo(1.5, 1).Forever(Loop.Yoyo);
        });
    }
}
