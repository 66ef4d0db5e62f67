namespace Zephra.Creations;

/// <summary>The data of an item in a creation. Its JSON names its own class; see <see cref="UGCDeserializer"/>.</summary>
public class BaseUgcItemModel
{
    /// <summary>The template that shows the item.</summary>
    public string? PrefabName;

    public string? ParseType;

    /// <summary>The whole object as JSON, from which <see cref="Parse"/> restores the real class if it was read as a base class.</summary>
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
