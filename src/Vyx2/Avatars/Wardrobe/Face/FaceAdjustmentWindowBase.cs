using Vyx2.Shops;
using Vyx2.UI;
using Zephra.UI;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>Shows the sliders for eyes, a nose or a mouth. They change the item at once, so closing the window undoes nothing.</summary>
public abstract class FaceAdjustmentWindowBase : UILoadable
{
    public const string RESOURCE_ID = "face_adjustment_window";
    public const string LOADABLE_ID = "a28de78c-d90a-40a6-8326-263930cb68ac";
    private const string DoneButton = "3eabe738-786a-4cca-bb21-bf886eca6a1d";
    private const string Header = "e9bfd2ad-0167-4242-95fc-cba3c529e34e";

    private static readonly string[] ContainerIds =
        ["c75df136-3663-4200-8b84-61c2d7c07f2c", "0dd0b00a-c192-406b-911e-781dd562c876", "1a43c780-99f3-4f09-96b4-26966624220e"];

    private static readonly Measure Size = new(PropertySize, "VYX2_BEAUTY_SIZE");

    /// <summary>The face parts that have sliders. If an item has several of these tags, the first entry counts.</summary>
    private static readonly FacePart[] Parts =
    [
        new(ItemTags.Eyes, TypeEyes, "VYX2_BEAUTY_ADJUSTEYES", [Size, new(PropertySpacing, "VYX2_BEAUTY_DISTANCE"), new(PropertyAngle, "VYX2_BEAUTY_ROTATION")]),
        new(ItemTags.Nose, TypeNose, "VYX2_BEAUTY_ADJUSTNOSE", [Size]),
        new(ItemTags.Mouth, TypeMouth, "VYX2_BEAUTY_ADJUSTLIPS", [Size]),
    ];

    private readonly List<FaceAdjustmentSliderRenderer> renderers = [];

    /// <summary>Sets the id at once, so that the window can be found while it is still loading.</summary>
    protected FaceAdjustmentWindowBase() => (ResourceId, Id) = (RESOURCE_ID, LOADABLE_ID);

    [NotAuthored]
    public VYXItemRelation? ItemRelation { get; set; }

    /// <summary>Whether the screen around the window has a button that closes it.</summary>
    [NotAuthored]
    public bool IsClosedFromOutside { get; set; }

    public bool IsCategory(string shopCategory) => ItemRelation?.HasTagId(shopCategory) == true;

    public void ResetRenderers()
    {
        foreach (var row in renderers)
            row.OrNull()?.SceneObject.Destroy();
        renderers.Clear();
    }

    public abstract void CloseByClick();

    protected override void OnAwake()
    {
        base.OnAwake();
        RegisterDependency<TextAsset>(FaceAdjustmentSliderRenderer.ID, checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        Part<ButtonUI>(DoneButton).Clicked += CloseByClick;
        Part(DoneButton).Visible = !IsClosedFromOutside;
    }

    protected override void OnDisposed()
    {
        foreach (var row in renderers)
            UIUtility.CloseUiLoadable(row.OrNull());
        renderers.Clear();
        base.OnDisposed();
    }

    protected void ShowSliders()
    {
        ResetRenderers();
        if (Array.Find(Parts, part => IsCategory(part.Tag)) is not { } part)
            return;

        Part<TextUI>(Header).SetLocalizeKey(part.Header);
        for (var i = 0; i < ContainerIds.Length; i++)
        {
            var container = Part<ContainerUI>(ContainerIds[i]);
            container.Visible = i < part.Measures.Length;
            if (part.Measures.ElementAtOrDefault(i) is not { } measure)
                continue;

            var picture = $"img_faceadjust_{part.Name}_{measure.Property.ToLowerInvariant()}";
            var row = Managers.UIManager.Open<FaceAdjustmentSliderRenderer>();
            renderers.Add(row);
            row.SetData(measure.Label, picture + "_minus", picture + "_plus", measure.Property, ItemRelation!, container);
        }
    }

    private sealed record Measure(string Property, string Label);

    private sealed record FacePart(string Tag, string Name, string Header, Measure[] Measures);
}
