namespace Zephra.UI;

/// <summary>A picture with a style and, if the style has one, a shadow. Most other widgets contain such pictures.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ImageUI : UIBaseStyleable<ImageStyle>
{
    public const string TypeName = "image";

    private StyleTextureShadowEffect? currentTextureShadowReference;
    private bool isDisabled;

    public ZephraImage Image { get; private set; } = null!;

    public ZephraImage TextureBasedShadow { get; private set; } = null!;

    public override bool IsInteractable
    {
        get => base.IsInteractable;
        set
        {
            base.IsInteractable = value;
            Image.TakesHits = value;
        }
    }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        TextureBasedShadow = Transform.AddPart<ZephraImage>("Shadow");
        TextureBasedShadow.TakesHits = false;
        Image = Transform.AddPart<ZephraImage>("MainImage");
        IsInteractable = true;
    }

    /// <summary>Fades the picture to show that it is disabled, or restores it. A change of style does not affect this.</summary>
    public void SetEnabled(bool enabled)
    {
        isDisabled = !enabled;
        Image.SetImageEnabled(enabled);
    }

    public override bool IsFullyLoaded() => Image.IsLoaded() && TextureBasedShadow.IsLoaded();

    public override void WaitForFullyLoaded()
    {
        Image.Loaded -= RaiseIfFullyLoaded;
        Image.Loaded += RaiseIfFullyLoaded;
        TextureBasedShadow.Loaded -= RaiseIfFullyLoaded;
        TextureBasedShadow.Loaded += RaiseIfFullyLoaded;
    }

    public override void CleanStyle()
    {
        ClearEffectReferences();
        Image.CleanLook();
        Image.SetImageEnabled(!isDisabled);
        TextureBasedShadow.Clean();
        TextureBasedShadow.SceneObject.SetActive(false);
    }

    public override void SetStyleProperties(Style? style)
    {
        ClearEffectReferences();
        if (style is ImageStyle imageStyle)
            SetStyleProperties(imageStyle.Data);
        else if (style is not null)
            Report.Error($"Can not apply style with ID: {style.Id} to an image");
    }

    public void SetStyleProperties(ImageStyleData? styleData)
    {
        if (styleData is null)
        {
            Report.Error("Setting image style properties with a null style data");
            return;
        }

        StylerUtility.ApplyStyleToImage(Image, styleData);
        Image.SetImageEnabled(!isDisabled);

        ClearEffectReferences();
        if (styleData.UseReferenceTextureShadow)
            currentTextureShadowReference = styleData.EnableTextureShadow ? styleData.ReferenceTextureShadow.OrNull() : null;
        currentTextureShadowReference?.RegisterToChange(EffectUpdated);
        var shadow = styleData.UseReferenceTextureShadow ? currentTextureShadowReference?.Data : styleData.TextureShadow;
        TextureBasedShadow.SceneObject.SetActive(styleData.EnableTextureShadow && shadow is not null);
        if (styleData.EnableTextureShadow && shadow is not null)
            StyleTextureShadow(shadow);
    }

    protected override void Release()
    {
        ClearEffectReferences();
        base.Release();
    }

    private void EffectUpdated(StyleData? data) => StyleTextureShadow(currentTextureShadowReference!.Data);

    private void ClearEffectReferences()
    {
        currentTextureShadowReference.OrNull()?.UnregisterToChange(EffectUpdated);
        currentTextureShadowReference = null;
    }

    private void StyleTextureShadow(StyleTextureShadowEffectData data)
    {
        TextureBasedShadow.Color = data.Color;
        TextureBasedShadow.Type = data.ImageType;
        TextureBasedShadow.PreservesAspect = data.PreserveAspectRatio;
        TextureBasedShadow.Clean();
        TextureBasedShadow.Load(data.TextureKey);
        TextureBasedShadow.RectTransform.SetOffsets(data.Offset);
    }
}
