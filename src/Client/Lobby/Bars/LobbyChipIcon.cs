namespace Vell.Client;

/// <summary>The chips beside the balance, or the special picture that the remote configuration names for them.</summary>
public sealed class LobbyChipIcon : View
{
    /// <summary>The light behind them swells for ever, and each change has the window drawn.</summary>
    const double StepSeconds = 0.125, PulseSeconds = 2;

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
            if (chip.IsParticleActive) _chipParticle.WhileShown(() => Clock.Every(StepSeconds, Pulse));
        });
    }

    void Pulse() => _chipParticle.Scale = 1.25 - 0.25 * Math.Cos(Clock.Now / PulseSeconds * Math.Tau);
}
