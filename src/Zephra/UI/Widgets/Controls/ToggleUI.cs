using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A checkbox with a label that can be clicked too.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ToggleUI : UIBaseStyleable<ToggleStyle>
{
    public const string TypeName = "toggle";

    public Toggle Toggle { get; private set; } = null!;

    public ImageUI Background { get; private set; } = null!;

    public ImageUI Icon { get; private set; } = null!;

    public TextUI Label { get; private set; } = null!;

    public Localize Localize => Label.Localize;

    public override bool IsInteractable
    {
        get => base.IsInteractable;
        set
        {
            base.IsInteractable = value;
            Toggle.IsInteractable = value;
        }
    }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        Background = Transform.AddElement<ImageUI>("Background");
        Icon = Background.Transform.AddElement<ImageUI>("Icon");
        Label = Transform.AddElement<TextUI>("Label");
        Toggle = SceneObject.AddComponent<Toggle>();
        Toggle.Target = Background.Image;
        Toggle.CheckMark = Icon.Image;
    }

    public override bool IsFullyLoaded() => Background.IsFullyLoaded() && Icon.IsFullyLoaded();

    public override void WaitForFullyLoaded()
    {
        WaitFor(Background);
        WaitFor(Icon);
    }

    public override void CleanStyle()
    {
        Background.CleanStyle();
        Icon.CleanStyle();
        Label.CleanStyle();
    }

    public override void SetStyleProperties(Style? style)
    {
        if (style is not ToggleStyle { Data: var data })
            return;

        Background.SetStyleProperties(data.GetBackgroundStyleData());
        Icon.SceneObject.SetActive(data.ShowIcon);
        if (data.ShowIcon)
            Icon.SetStyleProperties(data.GetIconStyleData());
        if (data.TextStyleReference.IsAlive())
            Label.SetStyleProperties(data.TextStyleReference.Data);
        Label.RectTransform.FitToParentWithRelativePadding(data.TextPadding);
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        Label.ReadText(data);
        base.OnSetPropertiesFromData(data);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        Label.WriteText(data);
        base.OnToData(data);
    }
}
