namespace Zephra.UI;

/// <summary>A component that exists at most once in the program and survives changes of scene.</summary>
public abstract class SceneSingleton<T> : Component
    where T : SceneSingleton<T>, new()
{
    private static readonly StaticState<T?> Current = new(() => null);

    /// <summary>False once the program is quitting, when <see cref="Instance"/> creates nothing any more.</summary>
    public static bool IsValid => App.Current is { Lifecycle.IsQuitting: false };

    /// <summary>The one component. It is created on first use unless a scene has one already; a program that is quitting creates none.</summary>
    public static T? Instance
    {
        get
        {
            if (Current.Value.IsAlive() || !IsValid)
                return Current.Value.OrNull();

            return App.Scenes.Find<T>() ?? new SceneObject(typeof(T).FullName + "-Singleton").AddComponent<T>();
        }
    }

    protected override void OnCreated()
    {
        if (Current.Value.IsAlive())
        {
            SceneObject.Destroy();
            return;
        }

        Current.Value = (T)this;
        App.Scenes.Keep(SceneObject);
    }

    /// <summary>Destroys the component with its object; the next use of <see cref="Instance"/> creates a new one.</summary>
    protected void Retire()
    {
        Current.Value = null;
        SceneObject.Destroy();
    }
}
