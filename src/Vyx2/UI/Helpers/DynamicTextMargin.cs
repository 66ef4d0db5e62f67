using System.Numerics;
using Engine.Text;

namespace Vyx2.UI;

/// <summary>Lets a text make room for another object while that is shown.</summary>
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

    public void SetMargin(bool objEnabled) => Text.OrNull()?.Format = Text.Format with { Margin = objEnabled ? OnObjectEnabledMargin : OnObjectDisabledMargin };

    protected override void OnCreated() => ObservedObject.OnEnableChanged += SetMargin;

    protected override void OnRemoved() => ObservedObject.OnEnableChanged -= SetMargin;
}
