namespace Vyx2.Core;

/// <summary>A pool of objects that are created from a template. Objects that are no longer needed are deactivated and reused.</summary>
public sealed class VYX2TemplatePool
{
    private readonly SceneObject template;
    private readonly Transform parent;
    private readonly List<SceneObject> inactivateObjects = [];
    private readonly List<SceneObject> activateObjects = [];

    public VYX2TemplatePool(SceneObject template, Transform parent, int defaultCapacity)
    {
        this.template = template;
        this.parent = parent;
        for (var i = 0; i < defaultCapacity; i++)
        {
            var instance = template.Instantiate(parent);
            instance.SetActive(false);
            inactivateObjects.Add(instance);
        }
    }

    public SceneObject Get()
    {
        inactivateObjects.RemoveAll(instance => !instance.IsAlive());
        SceneObject instance;
        if (inactivateObjects.Count > 0)
        {
            instance = inactivateObjects[0];
            inactivateObjects.RemoveAt(0);
        }
        else
        {
            instance = template.Instantiate(parent);
        }

        activateObjects.Add(instance);
        instance.SetActive(true);
        return instance;
    }

    /// <summary>Takes back an object that came from this pool, and ignores any other.</summary>
    public void Release(SceneObject instance)
    {
        if (!activateObjects.Remove(instance) || !instance.IsAlive())
            return;

        instance.SetActive(false);
        inactivateObjects.Add(instance);
    }

    public void Clear()
    {
        foreach (var instance in activateObjects.Concat(inactivateObjects))
            instance.Destroy();
        activateObjects.Clear();
        inactivateObjects.Clear();
    }
}
