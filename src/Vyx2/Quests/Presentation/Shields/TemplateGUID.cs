using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Gives an object in a template an id by which quests can find it. Also reports to flow graphs that the view has loaded.</summary>
public sealed class TemplateGUID : Component
{
    public string Id { get; set; } = "";

    public string GetGuidId() => Id;

    protected override void OnCreated()
    {
        ShieldManager.Instance.AddTemplateToList(this);
        if (SceneObject.GetInParents<View>(includeInactive: true) is { } view)
            EventBus.Instance.Publish(new ViewLoadedEvent(view.SceneObject.Name));
    }

    protected override void OnRemoved() => ShieldManager.Instance.RemoveTemplateToList(this);
}
