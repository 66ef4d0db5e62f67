using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>Creates item models from JSON that names their class. Only the framework's classes and registered ones are allowed.</summary>
public static class UGCDeserializer
{
    private static readonly Dictionary<Type, string> OwnKinds = new()
    {
        [typeof(BaseUgcItemModel)] = "Zephra.Core.UGC.BaseUgcItemModel",
        [typeof(TransformUgcItemModel)] = "Zephra.Core.UGC.TransformUgcItemModel",
        [typeof(TextItemModel)] = "Zephra.Core.UGC.TextItemModel",
        [typeof(InWorldShopItemModel)] = "Zephra.Core.UGC.InWorldShopItemModel",
    };

    private static readonly StaticState<Dictionary<string, Type>> Types = new(() => OwnKinds.ToDictionary(kind => kind.Value, kind => kind.Key));

    public static void RegisterType<T>()
        where T : BaseUgcItemModel => Types.Value.TryAdd(StoredNameOf(typeof(T)), typeof(T));

    /// <summary>Gives null and writes to the log if the text is blank or the class is not known.</summary>
    public static BaseUgcItemModel? DeserializeModel(string? json)
    {
        if (string.IsNullOrWhiteSpace(json))
        {
            Log.Warning("Can not deserialize UGC. JSON string is null or empty. Returning null");
            return null;
        }

        Log.Info("deserializing: " + json);
        var name = (string?)JsonConvert.DeserializeObject<Dictionary<string, object?>>(json)![nameof(BaseUgcItemModel.ParseType)];
        if (!Types.Value.TryGetValue(name ?? "", out var type))
        {
            Log.Error("UGCDeserializer could not deserialize: " + name);
            return null;
        }

        var model = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])?.Invoke(null)
            ?? RuntimeHelpers.GetUninitializedObject(type);
        FieldJson.Overwrite(json, model);
        return (BaseUgcItemModel)model;
    }

    public static UGCData DeserializeUgc(string json) => FieldJson.Read<UGCData>(json);

    public static SceneObject? Deserialize(string? json) => DeserializeModel(json) is { } model ? SpawnItem(model) : null;

    public static SceneObject SpawnItem(BaseUgcItemModel model)
    {
        var sceneObject = App.Resources.Load<Template>(model.PrefabName ?? "").Instantiate();
        sceneObject.GetInChildren<NetworkSerializable>()?.SetDataModel(model);
        return sceneObject;
    }

    /// <summary>Gives the name of a class in stored JSON. Classes of the game are stored without a namespace.</summary>
    internal static string StoredNameOf(Type type) => OwnKinds.GetValueOrDefault(type) ?? type.Name;
}
