using Engine.UI;

namespace Zephra.UI;

/// <summary>Clips the elements below it to the shape of a picture, which is not shown itself.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class MaskUI : UIBaseStyleable<MaskStyle>
{
    public const string TypeName = "mask";

    public ZephraImage Image { get; private set; } = null!;

    public Mask Mask { get; private set; } = null!;

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        Image = SceneObject.AddComponent<ZephraImage>();
        Image.TakesHits = false;
        Mask = SceneObject.AddComponent<Mask>();
        Mask.ShowsImage = false;
    }

    public void Clean() => Image.Clean();

    public override bool IsFullyLoaded() => Image.IsLoaded();

    public override void WaitForFullyLoaded()
    {
        Image.Loaded -= RaiseIfFullyLoaded;
        Image.Loaded += RaiseIfFullyLoaded;
    }

    public override void CleanStyle()
    {
        Image.CleanLook();
        Mask.ShowsImage = false;
    }

    public override void SetStyleProperties(Style? style)
    {
        if ((style as MaskStyle)?.Data.GetImageStyleData() is { } imageStyle)
            Image.ShowStyle(imageStyle);
    }
}
