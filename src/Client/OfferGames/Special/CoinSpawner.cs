namespace Vell.Client;

/// <summary>Sends chips or gold pieces from its middle along curved ways into a counter. It takes no room and no input.</summary>
public class CoinSpawner : Anchored
{
    const int MostPieces = 20;

    SoundSource? _chipSoundPlayer;

    public CoinSpawner() => IsHitTestVisible = false;

    public enum SpawnType { chip, gold }

    public double speed { get; set; } = 5;
    public Ease easeCurveScale { get; set; } = Ease.Through((0, 0), (0.2, 1.5), (0.6, 1.25), (1, 1));

    /// <summary>A gold burst counts its pieces, which are already booked, into the gold counter, unless <paramref name="autoGold"/>.</summary>
    public void SpawnCoins(
        SpawnType spawnType, Control targetTransform, GoldSpawnTarget? goldSpawnTarget, double duration, int particleCount, bool soundOn, bool autoGold)
    {
        var drivesGold = spawnType == SpawnType.gold && !autoGold;
        var counter = drivesGold ? goldSpawnTarget : null;
        counter?.Expect(particleCount, duration);
        if (soundOn) Audio.PlayOneShot(Audio.Clip(drivesGold ? "coin_shower" : "chip_slide"));

        var count = Math.Min(particleCount, MostPieces);
        var target = this.ToLocal(targetTransform.WorldPosition);
        for (var i = 0; i < count; i++)
        {
            var sparkles = i % 4 == 0 || (count < 10 && i % 3 == 0);
            Fly(spawnType, target, i * duration / count, piece =>
            {
                if (sparkles) Sparkle(piece.Position);
                if (!counter.IsGone) counter.Receive((double)particleCount / count);
            });
        }
    }

    void Fly(SpawnType type, Point target, double delay, Action<Control> landed)
    {
        var sound = type == SpawnType.gold ? "coin_single" : "chip_single";
        var piece = this.Add(new CoinMaterialController { Sprite = type == SpawnType.gold ? "gold" : "redChip" });
        (piece.Angle, piece.Scale) = (new Between(-40, 40).Draw(), 0);
        var bend = double.DegreesToRadians(new Between(-16, -8).Draw());
        Point[] way = [target * Matrix.CreateRotation(bend) * 0.35, target * Matrix.CreateRotation(-bend / 2) * 0.85, target];
        piece.MoveAlong(way, 5 / speed).Ease(Ease.OutCubic).Delay(delay).OnStart(() => Play(sound));

        // It lands when it has grown, while the flight only creeps over the last few units.
        piece.ScaleTo(1, 3.8 / speed).Ease(easeCurveScale).Delay(delay).OnComplete(() =>
        {
            landed(piece);
            _chipSoundPlayer?.Pitch = new Between(1, 1.05).Draw();
            Play(sound);
            piece.Destroy();
        });
    }

    void Sparkle(Point position)
    {
        var burst = this.Add(ParticlePresets.Flash(), position);
        burst.Emit(8);
        burst.Destroy(1);
    }

    void Play(string clip) => (_chipSoundPlayer ??= Audio.NewSource(owner: this)).PlayOneShot(Audio.Clip(clip), 0.5);
}
