using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Makes a part of a template known by an id, so that quests can point at it, and tells them that its view is there.</summary>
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
