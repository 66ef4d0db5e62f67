using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The settings of a shop's tab or subcategory, including the source of its items.</summary>
[Authored]
public class SubCategory
{
    private static readonly Lazy<Type[]> Types = new(() => [.. TypeHelper.GetAllTypes()]);
    private static readonly JsonSerializerSettings Strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    /// <summary>Whether to show the tab even if it has no items.</summary>
    public bool AlwaysShow { get; set; }

    public string IconReference { get; set; } = "";

    /// <summary>The localization key of the label.</summary>
    public string Text { get; set; } = "";

    /// <summary>The localization key of the text shown while there are no items; if empty, the layout's own text is shown.</summary>
    public string EmptyText { get; set; } = "";

    /// <summary>The name of an <see cref="IDataProvider"/> class. Its constructor must take its settings and a <see cref="ShopModel"/>.</summary>
    public string? DataProviderType { get; set; }

    /// <summary>The data provider's settings. The file's JSON object is converted to the type that the provider's constructor takes.</summary>
    [NotAuthored]
    public IProviderSettings Settings
    {
        get => field ??= (IProviderSettings)(WrittenSettings ?? []).ToObject(GetSettingsType(), JsonSerializer.Create(Strict))!;
        set;
    }

    public string ColumnsOverride { get; set; } = "";

    public string RowsOverride { get; set; } = "";

    /// <summary>The colours offered for the items; null for the game's default colours.</summary>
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
