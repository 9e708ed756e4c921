using Avalonia.Layout;

namespace Vell.Stage;

/// <summary>Lets one piece of code serve upright and lying lists.</summary>
static class Axis
{
    extension(Orientation axis)
    {
        public double Along(Vector value) => axis == Orientation.Vertical ? value.Y : value.X;

        public double Across(Vector value) => axis == Orientation.Vertical ? value.X : value.Y;

        public double Along(Size size) => axis.Along(new Vector(size.Width, size.Height));

        public double Across(Size size) => axis.Across(new Vector(size.Width, size.Height));

        public Point PointOf(double along, double across) => axis == Orientation.Vertical ? new(across, along) : new(along, across);

        public Size SizeOf(double along, double across) => axis == Orientation.Vertical ? new(across, along) : new(along, across);

        /// <summary>A way along the axis as an element's position, whose y points up.</summary>
        public Point PositionOf(double along) => axis == Orientation.Vertical ? new(0, -along) : new(along, 0);
    }
}
