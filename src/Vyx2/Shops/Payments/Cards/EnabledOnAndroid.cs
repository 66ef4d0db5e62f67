namespace Vyx2.Shops;

/// <summary>Shows or hides objects, as set in the template. The template can have a variant for each kind of device.</summary>
public sealed class EnabledOnAndroid : Component
{
    [Authored]
    private bool IsShown { get; set; }

    [Authored]
    private List<SceneObject> SceneObjects { get; set; } = [];

    protected override void OnStarted() => SceneObjects.ForEach(part => part.SetActive(IsShown));
}
