/*
 * Turns the tester's settings into items on an avatar model. Dress goes through the garments of
 * each category and adds one item for each garment that is equipped and has an asset. The
 * category's first type decides which kind of item is built and which face measures it receives,
 * while the garment supplies the asset name and the colours. ContentTesterManager calls Dress
 * before it hands the model to the renderer.
 */
using Engine.Skeletons;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>The look of the avatar in the content tester: its clothes, colours and sizes.</summary>
public sealed class ContentTesterConfig : ConfigAsset
{
    private static readonly (string Name, string Type)[] UsualCategories =
    [
        ("Hairs", TypeHair), ("Brows", TypeBrows), ("Eyes", TypeEyes), ("Noses", TypeNose), ("Mouths", TypeMouth), ("Jaws", TypeJaw),
        ("Tops", TypeTop), ("Bottoms", TypeBottom), ("Shoes", TypeShoe), ("Hats", TypeHeadWear), ("Glasses", TypeGlasses), ("Earrings", TypeEarrings),
        ("FacePiercings", TypeFacePiercing), ("Complexions", TypeComplexion), ("Jackets", TypeJacket), ("Bags", TypeHandBag),
        ("NeckAccessories", TypeNeckAccessory), ("TorsoAccessories", TypeTorsoAccessory), ("HeadAccessories", TypeHeadAccessory),
    ];

    public GenderType Gender { get; set; }

    public Color SkinColor { get; set; } = SkinColorDefault;

    /// <summary>
    /// Starts with one empty category for each usual pair, created anew for each config, so that
    /// editing one config's categories leaves the others alone.
    /// </summary>
    public List<Category> Categories { get; set; } = [.. UsualCategories.Select(usual => new Category { Name = usual.Name, Types = [usual.Type] })];

    public FaceMeasures Adjustments { get; set; } = new();

    public string? SelectedMood { get; set; }

    /// <summary>The name of the add-on that contains the hand-held item.</summary>
    public string? SelectedCarriable { get; set; }

    /// <summary>
    /// Overwrites the model's gender and skin colour, but only adds items and removes none.
    /// </summary>
    public void Dress(VyxAvatarModel model)
    {
        model.Gender = Gender.ToString();
        model.SkinColorItem = new SimpleVyxAvatarSkinColorItem { SkinColor = SkinColor };
        foreach (var (category, clothes) in Categories.SelectMany(category => category.Clothes.Select(clothes => (category, clothes))))
        {
            // The pattern also fails for a null garment, so empty entries in the list are skipped
            // like unequipped ones.
            if (clothes is not { Equipped: true, Asset: { } asset })
                continue;

            // Only the first type counts here. A category without types yields null and gets the
            // plain item, as do types without face measures.
            var item = category.Types.FirstOrDefault() switch
            {
                TypeEyes => new SimpleVyxAvatarEyesItem { Size = Adjustments.EyesSize, Spacing = Adjustments.EyesSpacing, Angle = Adjustments.EyesAngle },
                TypeNose => new SimpleVyxAvatarSizableItem { Size = Adjustments.NoseSize },
                TypeMouth => new SimpleVyxAvatarSizableItem { Size = Adjustments.MouthSize },
                _ => new SimpleVyxAvatarItemModel(),
            };
            // The defaults must be read from the asset first, because ResetColors copies them.
            // Colours that were already selected are kept.
            clothes.InitializeColors();
            if (clothes.SelectedColors is null)
                clothes.ResetColors();
            // The name has to end with the postfix, as only the length is used: "cap_asset" loses
            // its last six characters and gives "cap".
            item.Asset = asset.Name[..^SkeletalAvatarConstants.AssetPostfix.Length];
            item.Types = category.Types;
            item.Colors = clothes.SelectedColors!;
            model.AddItem(item);
        }
    }

    [Authored]
    public sealed class Category
    {
        public string Name { get; set; } = "";

        public string[] Types { get; set; } = [];

        public List<Garment> Clothes { get; set; } = [];
    }

    [Authored]
    public sealed class Garment
    {
        public bool Equipped { get; set; }

        public SkeletalJsonAsset? Asset { get; set; }

        public List<Color>? DefaultColors { get; private set; }

        public List<Color>? SelectedColors { get; set; }

        public void InitializeColors() => DefaultColors = Asset is null ? null : SlotColors.DefaultColorsOf(Asset);

        /// <summary>
        /// Copies the list, so that changing a selected colour leaves the defaults intact. Without
        /// defaults the selection becomes null.
        /// </summary>
        public void ResetColors() => SelectedColors = DefaultColors?.ToList();
    }

    [Authored]
    public sealed class FaceMeasures
    {
        public float EyesSpacing { get; set; }

        public float EyesSize { get; set; }

        public float EyesAngle { get; set; }

        public float NoseSize { get; set; }

        public float MouthSize { get; set; }
    }
}
