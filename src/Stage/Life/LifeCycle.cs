using System.Diagnostics.CodeAnalysis;
using Avalonia.Controls.Presenters;
using Avalonia.VisualTree;

namespace Vell.Stage;

/// <summary>Shown, hidden and gone for every element, and waits that end with it.</summary>
public static class LifeCycle
{
    extension([NotNullWhen(false)] Control? element)
    {
        /// <summary>Destroyed, inside something destroyed, or null.</summary>
        public bool IsGone => element is null || element.GetValue(Life.IsGoneProperty);
    }

    extension(Control element)
    {
        /// <summary>In a window and visible, as is everything around it.</summary>
        public bool IsShown
        {
            get
            {
                for (Visual? at = element; at is not null; at = at.GetVisualParent())
                {
                    if (!at.IsVisible && at is not TopLevel) return false;
                }
                return element.IsAttachedToVisualTree() && !element.IsGone;
            }
        }

        /// <summary>Takes it off the screen for good, with all it holds: first hidden, then gone. Their tweens and waits end.</summary>
        public void Destroy()
        {
            if (element.IsGone) return;
            element.Detach();
            element.SetValue(Life.IsGoneProperty, true);
        }

        /// <summary>Like <see cref="Destroy"/>, for a whole scene: to take it apart takes long, so that waits until the next one has been seen.</summary>
        public void Retire()
        {
            element.IsVisible = false;
            element.SetValue(Life.IsGoneProperty, true);
            Clock.NextFrame(element.Detach);
        }

        public void Destroy(double delay) => element.After(delay, element.Destroy);

        /// <summary>Takes it out of its parent; it may be put somewhere again.</summary>
        public void Detach()
        {
            switch (element.Parent)
            {
                case Panel panel: panel.Children.Remove(element); break;
                case Decorator decorator: decorator.Child = null; break;
                case Viewbox box: box.Child = null; break;
                case ItemsControl { ItemsSource: null } list: list.Items.Remove(element); break;
                case ContentPresenter presenter: presenter.Content = null; break;
                case ContentControl holder when holder.Content == element:
                    holder.Content = null;
                    holder.Presenter?.UpdateChild();
                    break;
            }
        }

        /// <summary>Each time it is shown, and at once if it is shown now.</summary>
        public void WhenShown(Action action)
        {
            var life = Life.Of(element);
            life.Shown += action;
            if (life.IsShown) action();
        }

        public void WhenHidden(Action action) => Life.Of(element).Hidden += action;

        public void WhenGone(Action action)
        {
            if (element.IsGone) action();
            else Life.Of(element).Gone += action;
        }

        /// <summary>Call once, when the element is built: subscribes each time it is shown and unsubscribes each time it is hidden.</summary>
        public void WhileShown(Action subscribe, Action unsubscribe)
        {
            element.WhenHidden(unsubscribe);
            element.WhenShown(subscribe);
        }

        /// <summary>Call once, when the element is built: <c>this.WhileShown(() => Clock.Every(1, ShowTime))</c>.</summary>
        public void WhileShown(Func<IDisposable> subscribe)
        {
            IDisposable? subscription = null;
            element.WhileShown(() => subscription = subscribe(), () => subscription?.Dispose());
        }

        /// <summary>A delayed call that is dropped when the element is gone.</summary>
        public Job After(double seconds, Action action, bool realTime = false) => Owned(Clock.After(seconds, action, realTime), element);

        /// <summary>A repeated call that ends when the element is gone.</summary>
        public Job Every(double seconds, Action action, bool realTime = false) => Owned(Clock.Every(seconds, action, realTime), element);

        /// <summary><c>await this.Wait(0.5)</c>: the method never goes on when the element is gone meanwhile.</summary>
        public Pause Wait(double seconds, bool realTime = false) => new(seconds, realTime, element, default);
    }

    extension(Visual holder)
    {
        /// <summary>Everything inside it that is visible, whatever covers it.</summary>
        public IEnumerable<Control> VisibleParts => holder.GetVisualChildren().OfType<Control>()
            .Where(part => part is { IsVisible: true, Opacity: > 0.3 }).SelectMany(part => part.VisibleParts.Prepend(part));
    }

    extension(Panel panel)
    {
        public void DestroyChildren()
        {
            foreach (var child in panel.Children.ToArray()) child.Destroy();
        }
    }

    static Job Owned(Job job, Control owner)
    {
        job.Owner = owner;
        return job;
    }
}
