namespace Vell.Rules;

/// <summary>The game server restarts, or moves the player to another one.</summary>
public sealed class Deployment
{
    public string? Message { get; set; }
    public string? MessageCode { get; set; }
    public string? TransferServer { get; set; }
    public string? DeploymentType { get; set; }

    /// <summary>Milliseconds until the restart.</summary>
    public float DeployScheduleTime { get; set; }

    public bool DeployStart { get; set; }
}
