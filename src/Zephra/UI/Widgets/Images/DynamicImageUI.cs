using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A picture without a style; the layout or code chooses it.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class DynamicImageUI : UIBase, IDisposable
{
    public const string TypeName = "image-dynamic";
    public const string TypeAssetKey = "asset-key";
    public const string TypeAssetReferenceGuid = "asset-reference-guid";
    public const string TypeAssetReferenceSubObject = "asset-reference-subObject";
    public const string TypePreserveAspect = "preserve-aspect";
    public const string COLOR_KEY = "img-color";
    public const string IMAGE_TYPE_KEY = "img-type";
    public const string FILL_METHOD_KEY = "img-fill";
    public const string FILL_ORIGIN_KEY = "img-origin";
    public const string FILL_AMOUNT_KEY = "img-amount";
    public const string CLOCKWISE_KEY = "img-clockwise";
    public const string FILL_CENTER_KEY = "img-center";
    public const string PIXELS_PER_UNIT_MULTIPLIER_KEY = "img-ppu-mult";
    public const string USE_SPRITE_MESH_KEY = "img-sprite-mesh";

    private string assetKey = "";
    private SpriteReference? assetReference;
    private Color color = Color.White;
    private bool preserveAspect = true;
    private bool useSpriteMesh;
    private Sprite? customSprite;
    private Texture? customTexture;

    public ZephraImage Image { get; private set; } = null!;

    public string AssetKey => assetReference?.RuntimeKey is { Length: > 0 } key ? key : assetKey;

    public bool PreserveAspect
    {
        get => preserveAspect;
        set
        {
            preserveAspect = value;
            Image.PreservesAspect = value;
        }
    }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
        Image = SceneObject.AddComponent<ZephraImage>();
        Image.TakesHits = false;
        Image.PreservesAspect = preserveAspect;
        Image.FillMethod = FillMethod.Horizontal;
        Image.FillsClockwise = false;
    }

    public void Load(string key)
    {
        CleanImage();
        Image.Load(key);
    }

    public void Load(SpriteReference reference) => Load(reference.RuntimeKey);

    public void LoadBlind(string key)
    {
        CleanImage();
        Image.LoadBlind(key);
    }

    /// <summary>Shows a texture that was created at run time.</summary>
    /// <param name="texture">The texture.</param>
    /// <param name="destroyOnClean">Whether the texture is destroyed when the image shows something else.</param>
    public void Set(Texture texture, bool destroyOnClean)
    {
        CleanImage();
        Image.Sprite = customSprite = new Sprite(texture, pivot: Vector2.Zero);
        if (destroyOnClean)
            customTexture = texture;
    }

    public void CleanImage()
    {
        Image.Clean();
        Image.Color = Color.White;
        customSprite?.DestroyNow();
        customTexture?.DestroyNow();
        (customSprite, customTexture) = (null, null);
    }

    public void FullClean()
    {
        (assetKey, assetReference) = ("", null);
        CleanImage();
    }

    public void SetColor(Color value) => Image.Color = value;

    public void SetMaterial(Material? material) => Image.Material = material;

    public void Dispose()
    {
        if (Image.IsAlive())
            CleanImage();
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        data.TryGetString(TypeAssetKey, out var key);
        assetKey = key ?? "";
        if (data.GetString(TypeAssetReferenceGuid) is { Length: > 0 } guid)
            assetReference = new SpriteReference(guid, data.GetString(TypeAssetReferenceSubObject));

        data.TryGetBool(TypePreserveAspect, out preserveAspect, preserveAspect);
        if (AssetKey.Length > 0)
            Load(AssetKey);

        data.TryGetColor(COLOR_KEY, out color, color);
        data.TryGetBool(USE_SPRITE_MESH_KEY, out useSpriteMesh, useSpriteMesh);

        Image.Color = color;
        Image.PreservesAspect = preserveAspect;
        Image.Type = data.GetEnumFromInt(IMAGE_TYPE_KEY, Image.Type);
        Image.FillMethod = data.GetEnumFromInt(FILL_METHOD_KEY, Image.FillMethod);
        if (data.TryGetInt(FILL_ORIGIN_KEY, out var origin))
            Image.FillOrigin = origin;
        Image.FillAmount = data.FloatOr(FILL_AMOUNT_KEY, Image.FillAmount);
        Image.FillsClockwise = data.BoolOr(CLOCKWISE_KEY, Image.FillsClockwise);
        Image.FillsCenter = data.BoolOr(FILL_CENTER_KEY, Image.FillsCenter);
        Image.PixelsPerUnitMultiplier = data.FloatOr(PIXELS_PER_UNIT_MULTIPLIER_KEY, Image.PixelsPerUnitMultiplier);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        data.AddIfValid(TypeAssetKey, assetKey);
        if (assetReference is not null)
        {
            data.Add(TypeAssetReferenceGuid, assetReference.Guid);
            data.Add(TypeAssetReferenceSubObject, assetReference.SubObjectName);
        }

        data.Add(TypePreserveAspect, preserveAspect);
        data.Add(COLOR_KEY, color.ToJson());
        data.Add(IMAGE_TYPE_KEY, (int)Image.Type);
        data.Add(FILL_METHOD_KEY, (int)Image.FillMethod);
        data.Add(FILL_AMOUNT_KEY, Image.FillAmount);
        data.Add(CLOCKWISE_KEY, Image.FillsClockwise);
        data.Add(FILL_CENTER_KEY, Image.FillsCenter);
        data.Add(PIXELS_PER_UNIT_MULTIPLIER_KEY, Image.PixelsPerUnitMultiplier);
        data.Add(USE_SPRITE_MESH_KEY, useSpriteMesh);
        data.Add(FILL_ORIGIN_KEY, Image.FillOrigin);
    }

    protected override void Release()
    {
        Dispose();
        base.Release();
    }
}
