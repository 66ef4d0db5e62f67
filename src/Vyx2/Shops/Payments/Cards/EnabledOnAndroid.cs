namespace Vyx2.Shops;

/// <summary>Shows or hides objects as the template says, which may have a variant for each kind of machine.</summary>
public sealed class EnabledOnAndroid : Component
{
    [Authored]
    private bool IsShown { get; set; }

    [Authored]
    private List<SceneObject> SceneObjects { get; set; } = [];

    protected override void OnStarted() => SceneObjects.ForEach(part => part.SetActive(IsShown));
}
