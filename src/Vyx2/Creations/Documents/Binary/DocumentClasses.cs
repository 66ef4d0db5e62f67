using System.Runtime.Serialization;
using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>
/// All classes that a document may hold, under the names that stand in stored creations. The names must never change,
/// whatever the classes and their members are called here.
/// </summary>
internal static partial class DocumentClasses
{
    private static readonly StoredClass[] All = [.. Documents(), .. Avatars()];
    private static readonly Dictionary<string, StoredClass> ByName = All.ToDictionary(stored => stored.Name);
    private static readonly Dictionary<Type, StoredClass> ByType = All.ToDictionary(stored => stored.Type);

    public static StoredClass? Find(string name) => ByName.GetValueOrDefault(name);

    public static StoredClass? Find(Type type) => ByType.GetValueOrDefault(type);

    private static StoredClass[] Documents() =>
    [
        Class<UGCModel>("UGC.Model.UGCModel").AsDocument(),
        Class<UGCElementModel>("UGC.Model.UGCElementModel"),
        Enum<UGCElementType>("UGC.Elements.UGCElementType"),
        Enum<GradientType>("UGC.GradientType"),
        Class<CameraElementModel>("UGC.Model.CameraElementModel").With<Camera?>("Camera", _ => null, (_, _) => { }).AsElement(),
        Class<EffectElementModel>("UGC.Model.EffectElementModel").With("AssetKey", m => ref m.AssetKey).With("EffectIntensity", m => ref m.EffectIntensity).AsElement(),
        Class<MusicElementModel>("UGC.Model.MusicElementModel").With("AssetKey", m => ref m.AssetKey).With("Name", m => ref m.Name).AsElement(),
        Class<GradientQuadElementModel>("UGC.Model.GradientQuadElementModel").With("GradientType", m => ref m.GradientType).AsColorable(),
        Class<QuadElementModel>("UGC.Model.QuadElementModel").AsColorable(),
        Class<SpriteElementModel>("UGC.Model.SpriteElementModel").AsSprite(),
        Class<TiledSpriteElementModel>("UGC.Model.TiledSpriteElementModel").With("Size", m => ref m.Size).AsSprite(),
        Class<VectorSpriteElementModel>("UGC.Model.VectorSpriteElementModel").AsSprite(),
        Class<ResizeableSpriteElementModel>("ResizeableSpriteElementModel").With("Size", m => ref m.Size).AsSprite(),
        Class<WAYDTextElementModel>("UGC.WAYD.WAYDTextElementModel").With("Text", m => ref m.Text).AsElement(),
        Class<UGCTextModel>("UGC.Model.UGCTextModel")
            .With("Text", m => ref m.Text)
            .With("Width", m => ref m.Width)
            .With("AlignmentIndex", m => ref m.AlignmentIndex)
            .With("FontIndex", m => ref m.FontIndex)
            .With("MaterialIndex", m => ref m.MaterialIndex)
            .With("MaterialOutlineColorIndex", m => ref m.MaterialOutlineColorIndex)
            .With("MaterialUnderlayColorIndex", m => ref m.MaterialUnderlayColorIndex)
            .With("BackgroundIndex", m => ref m.BackgroundIndex)
            .With("BackgroundColorIndex", m => ref m.BackgroundColorIndex)
            .AsColorable(),
        Class<WidgetElementModel>("UGC.Model.WidgetElementModel")
            .With("Text", m => ref m.Text)
            .With("Width", m => ref m.Width)
            .With("LinkedUgcId", m => ref m.LinkedUgcId)
            .With("LinkedSnapshot", m => ref m.LinkedSnapshot)
            .AsColorable(),
    ];

    private static StoredClass[] Avatars() =>
    [
        Class<AvatarItemElementModel>("UGC.Model.AvatarItemElementModel").With("PreviewGraphicKey", m => ref m.PreviewGraphicKey).AsColorable(),
        Class<EmoteElementModel>("UGC.Model.EmoteElementModel").With("GraphicsKey", m => ref m.GraphicsKey).AsElement(),
        Class<MoodElementModel>("UGC.Model.MoodElementModel").With("GraphicsKey", m => ref m.GraphicsKey).AsElement(),
        Class<CarriableElementModel>("UGC.Model.CarriableElementModel")
            .With("GraphicsKey", m => ref m.GraphicsKey)
            .With("AnimationType", m => ref m.AnimationType)
            .AsElement(),
        Enum<CarriableAnimationType>("Carriables.CarriableAnimationType"),
        Class<AvatarMoodModel>("UGC.Model.Animation.AvatarMoodModel").AsAnimation(),
        Class<AvatarEmoteModel>("UGC.Model.Animation.AvatarEmoteModel").With("Looped", m => ref m.Looped).AsAnimation(),
        Class<AvatarCarriableModel>("UGC.Model.Animation.AvatarCarriableModel").With("IsInteracting", m => ref m.IsInteracting).AsAnimation(),
        Class<SerializedItem>("Zephra.Core.UGC.SerializedItem").With("Key", m => ref m.Key).With("Json", m => ref m.Json),
        Class<AvatarAnimationElementModel>("AvatarAnimationElementModel")
            .With("Name", m => ref m.Name)
            .With("ShopListingId", m => ref m.ShopListingId)
            .With("InventoryId", m => ref m.InventoryId),
        new StoredClass<AvatarElementModel>("UGC.Model.AvatarElementModel") { Defaults = () => new AvatarElementModel() }
            .With("ProfileId", m => ref m.ProfileId)
            .With("MoodAnimationState", m => ref m.MoodAnimationState)
            .With("Mood", m => ref m.Mood)
            .With("Emote", m => ref m.Emote)
            .With("Carriable", m => ref m.Carriable)
            .AsElement()
            .With(
                "SerializedAvatar",
                m => SerializationHelper.Serialize(m.VyxAvatarModel),
                (m, item) => m.VyxAvatarModel = SerializationHelper.Deserialize<VyxAvatarModel>(item),
                isOptional: true)
            .Formerly<AvatarAnimationElementModel>("Mood", (m, old) => m.Mood = old.As<AvatarMoodModel>())
            .Formerly<AvatarAnimationElementModel>("Emote", (m, old) => m.Emote = old.As<AvatarEmoteModel>()),
    ];

    private static StoredClass<T> Class<T>(string name)
        where T : class => new(name);

    private static StoredClass Enum<T>(string name)
        where T : Enum => new(name, typeof(T));

    private static StoredClass<T> AsDocument<T>(this StoredClass<T> stored)
        where T : UGCModel => stored
        .With("Id", m => ref m.Id)
        .With("Elements", m => m.Elements, (m, elements) => m.Elements = EachOnce(elements))
        .With("ElementToTextMap", m => ref m.ElementToTextMap)
        .With("Bounds", m => ref m.Bounds)
        .With("ElementTexts", m => ref m.ElementTexts)
        .With("Version", m => ref m.Version);

    private static StoredClass<T> AsElement<T>(this StoredClass<T> stored)
        where T : UGCElementModel => stored
        .With("Type", m => ref m.Type)
        .With("Position", m => ref m.Position)
        .With("Scale", m => ref m.Scale)
        .With("Rotation", m => ref m.Rotation)
        .With("InventoryId", m => ref m.InventoryId)
        .With("ShopListingId", m => ref m.ShopListingId)
        .With("Static", m => ref m.Static)
        .With("IsStarterItem", m => ref m.IsStarterItem)
        .With("Id", m => ref m.Id)
        .With("Version", m => ref m.Version);

    private static StoredClass<T> AsColorable<T>(this StoredClass<T> stored)
        where T : ColorableUGCElementModel => stored.With("Colors", m => ref m.Colors).AsElement();

    private static StoredClass<T> AsSprite<T>(this StoredClass<T> stored)
        where T : SpriteElementModel => stored.With("GraphicsKey", m => ref m.GraphicsKey).AsColorable();

    private static StoredClass<T> AsAnimation<T>(this StoredClass<T> stored)
        where T : AvatarAnimationModel => stored
        .With("Name", m => ref m.Name)
        .With("ShopListingId", m => ref m.ShopListingId)
        .With("InventoryId", m => ref m.InventoryId);

    private static T As<T>(this AvatarAnimationElementModel old)
        where T : AvatarAnimationModel, new() => new() { Name = old.Name, InventoryId = old.InventoryId, ShopListingId = old.ShopListingId };

    /// <summary>An element that stood in the list many times would be built many times, for five bytes each.</summary>
    private static List<UGCElementModel>? EachOnce(List<UGCElementModel>? elements) =>
        elements is null || elements.OfType<UGCElementModel>().Distinct().Count() == elements.Count
            ? elements
            : throw new SerializationException("The list of elements holds nothing, or one of them twice.");
}
