using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A tab of a shop or a button below one, and where its items come from.</summary>
[Authored]
public class SubCategory
{
    private static readonly Lazy<Type[]> Types = new(() => [.. TypeHelper.GetAllTypes()]);
    private static readonly JsonSerializerSettings Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    /// <summary>Shows the entry even where its provider has nothing.</summary>
    public bool AlwaysShow { get; set; }

    public string IconReference { get; set; } = "";

    /// <summary>The key of its label.</summary>
    public string Text { get; set; } = "";

    /// <summary>The key of what stands there while it has no items, in place of the words of the layout.</summary>
    public string EmptyText { get; set; } = "";

    /// <summary>The name of an <see cref="IDataProvider"/>, whose constructor takes its settings and a <see cref="ShopModel"/>.</summary>
    public string? DataProviderType { get; set; }

    /// <summary>A file gives them as an object, which is read as the class that the provider asks for.</summary>
    [NotAuthored]
    public IProviderSettings Settings
    {
        get => field ??= (IProviderSettings)(WrittenSettings ?? []).ToObject(GetSettingsType(), JsonSerializer.Create(Strict))!;
        set;
    }

    public string ColumnsOverride { get; set; } = "";

    public string RowsOverride { get; set; } = "";

    /// <summary>The colours that are offered for its items; null for those of the game.</summary>
    public ColorPalette[]? ColorPalettes { get; set; }

    [Authored]
    [JsonProperty("Settings")]
    private JObject? WrittenSettings { get; set; }

    public string IconKey() => Path.GetFileNameWithoutExtension(IconReference);

    public IDataProvider CreateProvider(ShopModel shopModel) => (IDataProvider)Activator.CreateInstance(GetProviderType(), Settings, shopModel)!;

    public Type GetSettingsType() =>
        GetProviderType().GetConstructors().FirstOrDefault()?.GetParameters() is [var settings, var model] &&
        settings.ParameterType.IsAssignableTo(typeof(IProviderSettings)) && model.ParameterType == typeof(ShopModel)
            ? settings.ParameterType
            : throw new ArgumentException($"{DataProviderType} needs a constructor that takes a IProviderSettings and a ShopModel");

    private Type GetProviderType()
    {
        var type = Array.Find(Types.Value, type => type.Name == DataProviderType || type.FullName == DataProviderType)
            ?? throw new ArgumentException($"Data Provider Type '{DataProviderType}' is not a valid type.");
        return type.IsAssignableTo(typeof(IDataProvider))
            ? type
            : throw new ArgumentException($"Data Provider Type '{DataProviderType}' does not implement IDataProvider.");
    }
}
