/*
 * Holds the table that decides which classes a document may contain and how their members are read
 * and written. GraphReader looks classes up by stored name, and GraphWriter by type. Each entry
 * starts with Class or Enum and gains members through With; the As helpers add the members of the
 * base classes. They build on each other: AsSprite ends in AsColorable, which ends in AsElement.
 * The table is built once, when the class is first used.
 */
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>
/// Lists all classes that a document may contain, under the names that are used in stored creations. Those names must never change, even if the
/// classes or their members are renamed here.
/// </summary>
internal static partial class DocumentClasses
{
    /// <summary>
    /// Must stay above the two dictionaries, because static fields are initialized in the order of
    /// the text and both read it.
    /// </summary>
    private static readonly StoredClass[] All = [.. Documents(), .. Avatars(), .. LegacyAvatars(), .. Rooms(), .. Movies()];
    /// <summary>
    /// A stored name or a type that is listed twice makes ToDictionary throw, so that every later
    /// use of this class fails too.
    /// </summary>
    private static readonly Dictionary<string, StoredClass> ByName = All.ToDictionary(stored => stored.Name);
    private static readonly Dictionary<Type, StoredClass> ByType = All.ToDictionary(stored => stored.Type);

    /// <summary>
    /// Returns null for an unknown name. GraphReader then tries StoredValue, and refuses the
    /// document if that has no such name either.
    /// </summary>
    public static StoredClass? Find(string name) => ByName.GetValueOrDefault(name);

    /// <summary>
    /// Matches the exact type only, so a subclass needs an entry of its own even if its base has
    /// one.
    /// </summary>
    public static StoredClass? Find(Type type) => ByType.GetValueOrDefault(type);

    /// <summary>
    /// The own members of a class come before those that the As helpers add, and the writer keeps
    /// this order. The camera's member is written as null and dropped on reading, so the name stays
    /// in the stream without a value.
    /// </summary>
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

    /// <summary>
    /// Sets no Defaults, so GraphReader creates the object without running a constructor or field
    /// initializers. Members that the stream lacks stay null or zero, and a value that does not fit
    /// fails the read.
    /// </summary>
    private static StoredClass<T> Class<T>(string name)
        where T : class => new(name);

    /// <summary>
    /// Has no members, because reader and writer handle the value__ of an enumeration before they
    /// would look at a member list.
    /// </summary>
    private static StoredClass Enum<T>(string name)
        where T : Enum => new(name, typeof(T));

    /// <summary>
    /// Elements needs a setter of its own, because the list goes through UGCModel.EachOnce before
    /// it is assigned. The other members are read and assigned through a reference to their field.
    /// </summary>
    private static StoredClass<T> AsDocument<T>(this StoredClass<T> stored)
        where T : UGCModel => stored
        .With("Id", m => ref m.Id)
        .With("Elements", m => m.Elements, (m, elements) => m.Elements = UGCModel.EachOnce(elements))
        .With("ElementToTextMap", m => ref m.ElementToTextMap)
        .With("Bounds", m => ref m.Bounds)
        .With("ElementTexts", m => ref m.ElementTexts)
        .With("Version", m => ref m.Version);

    /// <summary>
    /// Belongs at the end of a chain, since it adds the members that all elements share.
    /// GraphReader finds members by name, so their order matters only for what is written.
    /// </summary>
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
}
