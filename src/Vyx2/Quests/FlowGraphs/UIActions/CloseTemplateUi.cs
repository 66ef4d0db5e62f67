namespace Vyx2.Quests;

/// <summary>Removes the object that has this <see cref="TemplateGUID"/>.</summary>
public sealed class CloseTemplateUi : ActionUnit
{
    private readonly ValueInput<string> id;

    public CloseTemplateUi() => id = AddValueInput("UILoadableId", "");

    protected override void Run() => ShieldManager.Instance.GetTemplateFromList(id.Value)?.SceneObject.Destroy();
}
