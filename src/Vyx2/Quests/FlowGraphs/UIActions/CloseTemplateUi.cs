namespace Vyx2.Quests;

/// <summary>Takes a marked object from the screen.</summary>
public sealed class CloseTemplateUi : ActionUnit
{
    private readonly ValueInput<string> id;

    public CloseTemplateUi() => id = AddValueInput("UILoadableId", "");

    protected override void Run() => ShieldManager.Instance.GetTemplateFromList(id.Value)?.SceneObject.Destroy();
}
