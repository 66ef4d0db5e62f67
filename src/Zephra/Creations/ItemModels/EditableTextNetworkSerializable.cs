/*
 * Keeps an input field and the text of its model in step. SetDataModel and SetText bring text into
 * the field, and GetModel copies what was typed back into the model before handing it out, so read
 * the model through GetModel.
 */
using Engine.UI;

namespace Zephra.Creations;

/// <summary>Shows a <see cref="TextItemModel"/> in an input field.</summary>
public sealed class EditableTextNetworkSerializable : TransformUgcBaseModelNetSer
{
    private const string TextKey = "text";

    public InputField? InputField { get; set; }

    private TextItemModel? TextModel => Model as TextItemModel;

    /// <summary>
    /// Searched for on first use and then kept; inactive children count too.
    /// </summary>
    private InputField Field => InputField ??= this.GetInChildren<InputField>(includeInactive: true)!;

    public override object? GetModel()
    {
        TextModel?.UnfilteredText = Field.Text;
        return base.GetModel();
    }

    public override void SetDataModel(BaseUgcItemModel model)
    {
        base.SetDataModel(model);
        // A model without text leaves the field as it is.
        if (TextModel?.UnfilteredText is { } text)
            SetText(text);
    }

    public void SetText(string? text)
    {
        TextModel?.UnfilteredText = text;
        // Blank text shows as an empty field, though the model keeps it until the next GetModel.
        Field.Text = string.IsNullOrWhiteSpace(text) ? "" : text;
    }

    public override Dictionary<string, object?> GetObjectProperties() => new() { [TextKey] = "# hashed" };

    public override void SetObjectProperties(Dictionary<string, object?> data) => SetText((string?)data[TextKey]);
}
