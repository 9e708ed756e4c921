namespace Vell.Client;

public static partial class Api
{
    /// <summary>The configuration service, whose hosts are asked in turn.</summary>
    public static class Remote
    {
        /// <summary>Counts the requests; the next one goes to the host after this one.</summary>
        internal static int retry { get; set; } = -1;

        public static IReadOnlyList<string> Point => Master.Settings.ConfigUrls;

        public static string Env() =>
            $"{Point[++retry % Point.Count]}/prod/{ApiFamily.Escape(Master.GetUniqueId().Replace("n/a", "webgl"))}/{Master.HasLogin()}";

        // The document lists the ids of the devices that get the log viewer, and those are credentials.
        public static ApiRequest Config(Action<string>? c, Action? e) => new ApiRequest(Env(), Reply.Text(c) with { IsSecret = true }, e).Send();

        public static ApiRequest Config(Action<string>? c, int retry, Action? e)
        {
            Remote.retry = retry;
            return Config(c, e);
        }
    }
}
