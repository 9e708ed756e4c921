using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>Place, scale, turn and order of any element. Y points up and positive angles turn against the clock.</summary>
public static class Placement
{
    extension(Control element)
    {
        /// <summary>From its anchors in an <see cref="Anchored"/> panel; in any other, from where the layout has put it.</summary>
        public Point Position { get => Pose.Find(element)?.Position ?? default; set => Pose.Of(element).Position = value; }
        public double X { get => element.Position.X; set => element.Position = element.Position.WithX(value); }
        public double Y { get => element.Position.Y; set => element.Position = element.Position.WithY(value); }

        /// <summary>Sets both axes, reads the horizontal one.</summary>
        public double Scale { get => element.ScaleX; set => element.ScaleXY = new Vector(value, value); }
        public Vector ScaleXY { get => Pose.Find(element)?.Scale ?? Vector.One; set => Pose.Of(element).Scale = value; }
        public double ScaleX { get => element.ScaleXY.X; set => element.ScaleXY = element.ScaleXY.WithX(value); }
        public double ScaleY { get => element.ScaleXY.Y; set => element.ScaleXY = element.ScaleXY.WithY(value); }

        /// <summary>Degrees, never wrapped: 720 is two whole turns.</summary>
        public double Angle { get => Pose.Find(element)?.Angle ?? 0; set => Pose.Of(element).Angle = value; }
        /// <summary>About the horizontal axis.</summary>
        public double AngleX { get => Pose.Find(element)?.AngleX ?? 0; set => Pose.Of(element).AngleX = value; }
        /// <summary>About the vertical axis, as a card is turned over: edge on at 90, mirrored at 180.</summary>
        public double AngleY { get => Pose.Find(element)?.AngleY ?? 0; set => Pose.Of(element).AngleY = value; }

        /// <summary>The point that is placed, and that it scales and turns about.</summary>
        public Point Pivot { get => Anchored.GetPivot(element); set => Anchored.SetPivot(element, value); }

        /// <summary>Place among the children of its panel; later ones lie on top.</summary>
        public int SiblingIndex
        {
            get => (element.Parent as Panel)?.Children.IndexOf(element) ?? 0;
            set
            {
                if (element.Parent is not Panel panel) return;
                var (from, to) = (element.SiblingIndex, Math.Clamp(value, 0, panel.Children.Count - 1));
                if (from == to) return;
                panel.Children.Move(from, to);
                // After a mere move the toolkit neither sorts what it draws nor draws it anew.
                foreach (var part in element.GetSelfAndVisualDescendants().Append(panel)) part.InvalidateVisual();
            }
        }

        public void BringToFront() => element.SiblingIndex = int.MaxValue;

        public void SendToBack() => element.SiblingIndex = 0;
    }

    extension(Panel panel)
    {
        /// <summary>Adds an element on top of the others and hands it back.</summary>
        public T Add<T>(T element, Point? position = null) where T : Control
        {
            if (position is { } place) element.Position = place;
            panel.Children.Add(element);
            return element;
        }
    }
}
