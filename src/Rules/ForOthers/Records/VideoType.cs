/*
 * Numbers the video kinds: VideoSeries is 0, LuckyVideo 1.
 */
namespace Vell.Rules;

public enum VideoType { VideoSeries, LuckyVideo }
