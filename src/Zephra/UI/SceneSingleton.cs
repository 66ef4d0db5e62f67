namespace Zephra.UI;

/// <summary>A component of which the program has one. It outlives its scene.</summary>
public abstract class SceneSingleton<T> : Component
    where T : SceneSingleton<T>, new()
{
    private static readonly StaticState<T?> Current = new(() => null);

    /// <summary>Whether <see cref="Instance"/> has or can make one.</summary>
    public static bool IsValid => App.Current is { Lifecycle.IsQuitting: false };

    /// <summary>Made when it is first asked for, unless a scene has one. A program that ends makes none.</summary>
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

    /// <summary>Takes the object down; the next one to ask gets a new one.</summary>
    protected void Retire()
    {
        Current.Value = null;
        SceneObject.Destroy();
    }
}
