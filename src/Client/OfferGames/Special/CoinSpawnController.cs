namespace Vell.Client;

/// <summary>A coin burst that a screen sets up in its markup and starts with one call.</summary>
public class CoinSpawnController : CoinSpawner
{
    public SpawnType spawnType { get; set; }

    /// <summary>Where the pieces fly; a <see cref="GoldSpawnTarget"/> counts them.</summary>
    [ResolveByName] public Control? targetTransform { get; set; }
    public double totalDuration { get; set; } = 1.8;
    public int spawnCount { get; set; } = 22;
    public bool backgroundSound { get; set; } = true;

    /// <summary>Leaves the gold counter alone.</summary>
    public bool autoGold { get; set; }

    /// <summary>A negative count or duration stands for the one that is set up.</summary>
    public void SpawnCoin(int count = -1, double duration = -1)
    {
        if (targetTransform.IsGone) return;
        var (pieces, seconds) = (count < 0 ? spawnCount : count, duration < 0 ? totalDuration : duration);
        SpawnCoins(spawnType, targetTransform, targetTransform as GoldSpawnTarget, seconds, pieces, backgroundSound, autoGold);
    }
}
