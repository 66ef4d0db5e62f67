using System.Numerics;

namespace Zephra.UI;

/// <summary>A picture that turns while something loads. Clicks go to what lies below it.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class SpinnerUI : UIBaseStyleable<SpinnerStyle>
{
    public const string TypeName = "spinner";

    private const float DegreesPerSecond = 120f;

    public ImageUI Image { get; private set; } = null!;

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        Image = Transform.AddElement<ImageUI>("Image");
        Image.IsInteractable = false;
    }

    public override bool IsFullyLoaded() => Image.IsFullyLoaded();

    public override void WaitForFullyLoaded() => WaitFor(Image);

    public override void CleanStyle() => Image.CleanStyle();

    public override void SetStyleProperties(Style? style)
    {
        if (style is SpinnerStyle spinnerStyle)
            SetStyleProperties(spinnerStyle.Data.GetSpinnerStyleData());
    }

    public void SetStyleProperties(ImageStyleData? data) => Image.SetStyleProperties(data);

    /// <summary>Turns the picture clockwise.</summary>
    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        var turned = Image.RectTransform.LocalEuler.Z - DegreesPerSecond * App.Clock.DeltaTime;
        Image.RectTransform.LocalEuler = new Vector3(0f, 0f, turned);
    }
}
