namespace Vyx2.Quests;

/// <summary>Finds the parts of the screen that quests point to.</summary>
public sealed class ShieldManager
{
    private static readonly StaticState<ShieldManager> Current = new(() => new ShieldManager());

    private readonly Dictionary<string, Transform> templates = [];

    public static ShieldManager Instance => Current.Value;

    /// <summary>Makes a marked object known by its id.</summary>
    public void AddTemplateToList(string id, Transform template) => templates[id] = template;

    public Transform? GetTemplateFromList(string id) => templates.GetValueOrDefault(id).OrNull();

    /// <summary>An open screen with that id, or else a marked object.</summary>
    public Transform? GetContainerTransform(string id) =>
        id.Length > 0 && Managers.UIManager.IsInMap(id) ? Managers.UIManager.GetFirstInstanceOf(id)?.Transform : GetTemplateFromList(id);
}
