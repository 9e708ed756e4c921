namespace Vell.Client;

static class Scrolling
{
    extension(ScrollViewer viewer)
    {
        /// <summary>Brings a child of its content as near to the middle as it can come.</summary>
        public Tween Reveal(Control child, double seconds)
        {
            viewer.KillTweens();
            viewer.UpdateLayout();
            var offset = Math.Clamp(child.Bounds.Center.Y - viewer.Viewport.Height / 2, 0, viewer.ScrollBarMaximum.Y);
            return viewer.To(() => viewer.Offset.Y, y => viewer.Offset = new(0, y), offset, seconds).Ease(Ease.OutCubic);
        }
    }
}
