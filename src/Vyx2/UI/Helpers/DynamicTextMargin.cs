/*
 * Switches a text's offsets between two authored margins when the observed object is enabled or
 * disabled, listening from OnCreated until OnRemoved.
 */
using System.Numerics;
using Engine.Text;

namespace Vyx2.UI;

/// <summary>Changes the margins of a text while another object is visible. Their order is left, top, right, bottom.</summary>
public sealed class DynamicTextMargin : Component
{
    [Authored]
    private TextGraphic Text { get; set; } = null!;

    [Authored]
    private Vector4 OnObjectEnabledMargin { get; set; }

    [Authored]
    private Vector4 OnObjectDisabledMargin { get; set; }

    [Authored]
    private ObserveEnable ObservedObject { get; set; } = null!;

    public void SetMargin(bool objEnabled)
    {
        var margin = objEnabled ? OnObjectEnabledMargin : OnObjectDisabledMargin;
        // OffsetMin takes left and bottom, OffsetMax the negated right and top, because negative
        // values there point inwards: margin (10, 5, 20, 8) gives (10, 8) and (-20, -5).
        if (Text.IsAlive())
            (Text.RectTransform.OffsetMin, Text.RectTransform.OffsetMax) = (new Vector2(margin.X, margin.W), new Vector2(-margin.Z, -margin.Y));
    }

    protected override void OnCreated() => ObservedObject.OnEnableChanged += SetMargin;

    protected override void OnRemoved() => ObservedObject.OnEnableChanged -= SetMargin;
}
