namespace Vyx2.Quests;

/// <summary>The templates that layouts and quests can refer to by a key.</summary>
public sealed class VYXTemplatesBase : ConfigAsset
{
    private const string ConfigPath = "Config/VYXTemplateConfig";

    public Dictionary<string, SceneObject> UIElementsMap { get; init; } = [];

    public static bool ContainsKey(string key) => App.Resources.Find<VYXTemplatesBase>(ConfigPath)?.UIElementsMap.ContainsKey(key) == true;

    /// <summary>Creates a copy of a template below a parent object. Returns false if there is no template with that key.</summary>
    public static bool TryCreate(string key, Transform parent, out SceneObject? created)
    {
        created = null;
        if (App.Resources.Find<VYXTemplatesBase>(ConfigPath) is not { } config)
            Report.Error("The configuration of the templates is not there");
        else if (config.UIElementsMap.GetValueOrDefault(key).OrNull() is { } template)
            created = template.Instantiate(parent);
        else
            Log.Warning("There is no template for the key " + key);
        return created is not null;
    }
}
