namespace Vyx2.Rooms;

/// <summary>Lets a room's file say what happens when this object is clicked, whether or not it can be used.</summary>
public sealed class OnInteraction : Component
{
    /// <summary>Raised with the id of the room object.</summary>
    public event Action<int>? Triggered;

    /// <summary>The first step that follows a click.</summary>
    public FlowUnit? Next { get; set; }

    public static void Trigger(SceneObject roomObject, int id)
    {
        foreach (var hook in roomObject.GetAll<OnInteraction>().Where(hook => hook.IsActiveAndEnabled))
        {
            hook.Triggered?.Invoke(id);
            hook.Next.OrNull()?.Enter();
        }
    }
}
