/*
 * Describes how avatar elements, their animations and the older skeletal avatars are laid out in
 * stored documents. Each entry ties a stored class name to a C# type and stored member names to
 * its members. With takes access for both reading and writing, usually as one ref lambda, whereas
 * Formerly takes only a setter, so those members can be read but not written. Avatars lists the
 * present classes and LegacyAvatars the older ones, whose values are converted into present models
 * as they are read.
 */
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Creations;

namespace Vyx2.Creations;

internal static partial class DocumentClasses
{
    /// <summary>
    /// The strings are names in stored data and need not match the C# names, so renaming a type
    /// must leave them alone. An avatar can come from SerializedAvatar or from the older
    /// AvatarModel. The first assigns outright and the second only fills a null, so
    /// SerializedAvatar prevails whichever is applied first. Mood and Emote are each listed twice
    /// under one name, because the older value has the class AvatarAnimationElementModel and goes
    /// through As before it is assigned.
    /// </summary>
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
            .With("SerializedAvatar", m => SerializationHelper.Serialize(m.VyxAvatarModel), (m, item) => m.VyxAvatarModel = AvatarModelHelper.Parse(item), isOptional: true)
            .Formerly<SkeletalAvatarModel>("AvatarModel", (m, old) => m.VyxAvatarModel ??= AvatarModelHelper.ConvertToNewModel(old))
            .Formerly<AvatarAnimationElementModel>("Mood", (m, old) => m.Mood = old.As<AvatarMoodModel>())
            .Formerly<AvatarAnimationElementModel>("Emote", (m, old) => m.Emote = old.As<AvatarEmoteModel>()),
    ];

    /// <summary>
    /// These classes use Formerly throughout, so they serve reading alone. An empty gender keeps
    /// the default: "" leaves GenderGirl in place, while another text replaces it. The serialized
    /// properties are an array of key and value pairs, which are replayed one by one through
    /// SetProperty in their stored order.
    /// </summary>
    private static StoredClass[] LegacyAvatars() =>
    [
        new StoredClass<SkeletalAvatarModel>("SkeletalAvatarModel") { Defaults = () => new SkeletalAvatarModel { Gender = AvatarContentConstants.GenderGirl } }
            .Formerly<string>("gender", (m, gender) => m.Gender = gender.Length > 0 ? gender : m.Gender)
            .Formerly<SkeletalAvatarItemModel[]>("TempItems", (m, items) => m.TempItems = items),
        new StoredClass<SkeletalAvatarItemModel>("SkeletalAvatarItemModel") { Defaults = () => new SkeletalAvatarItemModel() }
            .Formerly<string>("ObjectId", (m, id) => m.ObjectId = id)
            .Formerly<string>("InventoryId", (m, id) => m.InventoryId = id)
            .Formerly<string>("GraphicsKey", (m, key) => m.GraphicsKey = key)
            .Formerly<List<Color>>("Colors", (m, colors) => m.Colors = colors)
            .Formerly<string>("Type", (m, type) => m.Type = type)
            .Formerly<string[]>("Types", (m, types) => m.Types = types)
            .Formerly<string[]>("TagsIds", (m, ids) => m.TagsIds = ids)
            .Formerly<SkeletalAvatarItemModel.Property[]>("serializedProperties", (m, all) => Array.ForEach(all, one => m.SetProperty(one.Key, one.Value))),
        Class<SkeletalAvatarItemModel.Property>("SkeletalAvatarItemModel+Property")
            .Formerly<string>("Key", (m, key) => m.Key = key)
            .Formerly<float>("Value", (m, value) => m.Value = value),
    ];

    /// <summary>
    /// Adds the three members that moods, emotes and carriables have in common. It returns the
    /// stored class, so it can end a chain of With calls that name the members of one type.
    /// </summary>
    private static StoredClass<T> AsAnimation<T>(this StoredClass<T> stored)
        where T : AvatarAnimationModel => stored
        .With("Name", m => ref m.Name)
        .With("ShopListingId", m => ref m.ShopListingId)
        .With("InventoryId", m => ref m.InventoryId);

    /// <summary>
    /// Copies the name and both ids into a new model of the wanted type. Members the old class
    /// lacks keep their defaults: an old emote becomes an AvatarEmoteModel whose Looped is whatever
    /// its constructor leaves.
    /// </summary>
    private static T As<T>(this AvatarAnimationElementModel old)
        where T : AvatarAnimationModel, new() => new() { Name = old.Name, InventoryId = old.InventoryId, ShopListingId = old.ShopListingId };
}
