/*
 * Builds an editor for the public properties of one settings asset at a time, by reflection. Show
 * replaces the rows, and each row passes its submitted text to Edit, which changes the live object
 * and tells listeners through the event dispatcher. Write and Read are counterparts, so that a
 * text made by one can be read by the other.
 */
using System.ComponentModel;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using Engine.Text;
using Engine.UI;

namespace Vyx2.Hud;

/// <summary>Changes simple values of the settings while the game runs. Nothing is written to the files of the settings.</summary>
public sealed class CheatMenuSettingsPage : Engine.Component
{
    private readonly List<SceneObject> rows = [];
    private int shown;

    [Authored]
    private List<ConfigAsset> Assets { get; set; } = [];

    [Authored]
    private TextGraphic Title { get; set; } = null!;

    [Authored]
    private Button NextButton { get; set; } = null!;

    /// <summary>An inactive row with a label and a field. It is copied for each value.</summary>
    [Authored]
    private SceneObject Row { get; set; } = null!;

    protected override void OnStarted()
    {
        // Counts up before the remainder is taken: with two assets the clicks show index 1, 0, 1
        // and so on. At least one asset must be assigned.
        NextButton.Clicked.Add(() => Show(Assets[++shown % Assets.Count]));
        Show(Assets[0]);
    }

    private static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Vector2) || type == typeof(Vector3);

    /// <summary>
    /// The invariant culture keeps the decimal point on every machine, as a vector is split at
    /// spaces: (1.5, 2) becomes "1.5 2".
    /// </summary>
    private static string Write(object? value) => value switch
    {
        Vector2 pair => $"{Write(pair.X)} {Write(pair.Y)}",
        Vector3 triple => $"{Write(triple.X)} {Write(triple.Y)} {Write(triple.Z)}",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };

    /// <summary>
    /// Enums, numbers, booleans and strings use the converter of their type, so "Hi" or another
    /// member name is read for an enum.
    /// </summary>
    private static object? Read(string text, Type type) =>
        type == typeof(Vector2) ? new Vector2(Numbers(text))
        : type == typeof(Vector3) ? new Vector3(Numbers(text))
        : TypeDescriptor.GetConverter(type).ConvertFromInvariantString(text);

    private static float[] Numbers(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    private static void Edit(ConfigAsset asset, PropertyInfo setting, InputField field)
    {
        try
        {
            setting.SetValue(asset, Read(field.Text, setting.PropertyType));
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            // The asset still has its old value here, so the field goes back to that and no event
            // is sent. A vector with too few numbers also ends here, because its constructor
            // throws an ArgumentException.
            field.SetSilently(Write(setting.GetValue(asset)));
            return;
        }

        CheatMenu_EventDispatcher.Instance.DispatchEvent(CheatMenu_EventDispatcher.EventType.ConfigAssetUpdated, asset);
    }

    private void Show(ConfigAsset asset)
    {
        rows.ForEach(row => row.Destroy());
        rows.Clear();
        Title.Text = asset.GetType().Name;
        // Inherited properties are left out, so a row appears only for what the asset's own class
        // declares.
        foreach (var setting in asset.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
        {
            if (setting.CanWrite && IsPlain(setting.PropertyType))
                rows.Add(AddRow(asset, setting));
        }
    }

    private SceneObject AddRow(ConfigAsset asset, PropertyInfo setting)
    {
        var row = Row.Instantiate(Row.Transform.Parent);
        row.SetActive(true);
        row.GetAllInChildren<TextGraphic>()[0].Text = setting.Name;
        var field = row.GetAllInChildren<InputField>()[0];
        field.SetSilently(Write(setting.GetValue(asset)));
        field.Submitted.Add(_ => Edit(asset, setting, field));
        return row;
    }
}
