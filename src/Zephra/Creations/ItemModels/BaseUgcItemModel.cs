namespace Zephra.Creations;

/// <summary>A thing whose JSON names its own class; see <see cref="UGCDeserializer"/>.</summary>
public class BaseUgcItemModel
{
    /// <summary>The template that shows the item.</summary>
    public string? PrefabName;

    public string? ParseType;

    /// <summary>A copy of the whole object, for a reader that took it for one of its base classes.</summary>
    public string? Json;

    [Authored]
    protected bool ReparseLater;

    public BaseUgcItemModel() => ParseType = UGCDeserializer.StoredNameOf(GetType());

    public string ExtractJson()
    {
        Serialize();
        return FieldJson.Write(this);
    }

    public virtual BaseUgcItemModel? Parse() =>
        !ReparseLater || ParseType == UGCDeserializer.StoredNameOf(GetType()) ? this : UGCDeserializer.DeserializeModel(Json);

    public virtual void Serialize()
    {
        if (!ReparseLater)
            return;

        Json = "";
        Json = FieldJson.Write(this);
    }

    public virtual void SetTemplate(NetworkSerializable serializable)
    {
        PrefabName = serializable.TemplatePath;
        Log.Info($"Template of the item: {PrefabName}");
    }
}
