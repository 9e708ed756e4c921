using Avalonia.Data;
using Avalonia.Input;

namespace Vell.Client;

/// <summary>Keeps a key, or a panel of keys, from being pressed while its request is under way.</summary>
public static class KeyLock
{
    static readonly AttachedProperty<IDisposable?> LockProperty = AvaloniaProperty.RegisterAttached<Control, IDisposable?>("Lock", typeof(KeyLock));

    extension(Control key)
    {
        public bool IsLocked => key.GetValue(LockProperty) is not null;

        /// <summary>Disabled until <c>Unlock</c>, whatever its screen makes of IsEnabled meanwhile.</summary>
        public void Lock()
        {
            if (!key.IsLocked) key.SetValue(LockProperty, key.SetValue(InputElement.IsEnabledProperty, false, BindingPriority.Animation));
        }

        public void Unlock()
        {
            key.GetValue(LockProperty)?.Dispose();
            key.ClearValue(LockProperty);
        }

        /// <summary>Sends the question unless one is under way. The answer comes whatever became of the screen; a failure is told to the player.</summary>
        public void Send<T>(Question<T> question, Action<T> answered, Action? failed = null)
        {
            if (key.IsLocked) return;
            key.Lock();
            question(reply =>
            {
                key.Unlock();
                answered(reply);
            }, () =>
            {
                key.Unlock();
                Toast.Tell("📡", "Request/Failed");
                failed?.Invoke();
            });
        }
    }
}
