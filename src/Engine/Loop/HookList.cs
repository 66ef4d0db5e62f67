namespace Engine;

/// <summary>
/// The components that override one of the hooks called in every frame. A component added
/// while the hooks run is first called in the next run.
/// </summary>
internal sealed class HookList(ComponentHooks hook)
{
    private readonly List<Component?> components = [];
    private bool hasHoles;

    public void Add(Component component)
    {
        component.SlotOf(hook) = components.Count;
        components.Add(component);
    }

    public void Remove(Component component)
    {
        ref var slot = ref component.SlotOf(hook);
        if (slot < 0)
            return;

        components[slot] = null;
        slot = -1;
        hasHoles = true;
    }

    public void Run()
    {
        var count = components.Count;
        for (var i = 0; i < count; i++)
            components[i]?.Call(hook);

        if (hasHoles)
            Compact();
    }

    private void Compact()
    {
        var next = 0;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not { } component)
                continue;

            component.SlotOf(hook) = next;
            components[next++] = component;
        }

        components.RemoveRange(next, components.Count - next);
        hasHoles = false;
    }
}
