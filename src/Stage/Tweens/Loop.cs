namespace Vell.Stage;

public enum Loop
{
    Restart,
    /// <summary>Every second round runs backwards.</summary>
    Yoyo,
    /// <summary>Each round goes as far again from where the last one ended; not for sequences.</summary>
    Incremental,
}
