/*
 * Describes the classes of rooms, props, pickups and room actions, mostly by reflection over their
 * public fields. Rooms joins a hand-written list with the action types it finds in the assembly of
 * RoomAction and the enumerations used by their fields. WithFields collects the fields of a class
 * and its bases, and MemberOf turns each field into a StoredMember. The names come from
 * StoredNameAttribute or from the field itself, so renaming a public field here changes the stored
 * format.
 */
using System.Reflection;
using System.Runtime.Serialization;
using Vyx2.Core;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <remarks>Rooms are also stored as JSON, so their classes declare stored names, and their public fields have the stored names.</remarks>
internal static partial class DocumentClasses
{
    private static IEnumerable<StoredClass> Rooms()
    {
        StoredClass[] classes =
        [
            Class<PropAs2DElementModel>("UGC.Model.PropAs2DElementModel").AsProp(),
            Class<Colorable2DPropElementModel>("UGC.Model.Colorable2DPropElementModel").With("Colors", m => m.GetColors(), (m, colors) => m.SetColors(colors)).AsProp(),
            RoomClass<RoomModel>(stopAt: typeof(UGCModel)).AsDocument(),
            RoomClass<PropModel>(stopAt: typeof(UGCElementModel)).AsElement(),
            RoomClass<PickupModel>(stopAt: typeof(UGCElementModel)).AsElement(),
            RoomClass<InteractionOption>(stopAt: typeof(object)),
            Enum<Flippability>("IsometricRoom.Model.Flippability"),
        ];
        // The attribute filter must stay, because NameOf dereferences the attribute without a
        // check. An action class with the attribute becomes storable without an entry here.
        var actions = typeof(RoomAction).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(RoomAction)) && type.IsDefined(typeof(StoredNameAttribute)) && type != typeof(SendEventAction))
            .Select(type => WithFields(new StoredClass(NameOf(type), type), stopAt: typeof(object)))
            .ToList();
        // Distinct is needed because several actions may share an enumeration, and the dictionary
        // by type throws on a second entry.
        var enums = actions.SelectMany(action => action.Members).Select(member => member.Type).Where(type => type.IsEnum).Distinct();
        return [.. classes, .. actions, .. enums.Select(type => new StoredClass(RoomAction.StoredNamespace + type.Name, type))];
    }

    private static StoredClass<T> AsProp<T>(this StoredClass<T> stored)
        where T : PropAs2DElementModel => stored.With("PropModel", m => ref m.PropModel).With("AnimationState", m => ref m.AnimationState).AsElement();

    private static string NameOf(Type type) => type.GetCustomAttribute<StoredNameAttribute>()!.Name;

    private static StoredClass<T> RoomClass<T>(Type stopAt)
        where T : class => WithFields(Class<T>(NameOf(typeof(T))), stopAt);

    /// <summary>
    /// Climbs from the class to its bases and stops before stopAt, so derived fields come first.
    /// stopAt must be a base of the class, or the loop runs past object and fails on null.
    /// </summary>
    private static TStored WithFields<TStored>(TStored stored, Type stopAt)
        where TStored : StoredClass
    {
        for (var type = stored.Type; type != stopAt; type = type.BaseType!)
            stored.Members.AddRange(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly).Select(MemberOf));
        return stored;
    }

    /// <summary>
    /// A field of type Type is stored as the simple name of the class, and looked up again on
    /// reading. A dictionary of objects is checked by Plain before it is assigned.
    /// </summary>
    private static StoredMember MemberOf(FieldInfo field) => field switch
    {
        _ when field.FieldType == typeof(Type) => new(
            field.Name, typeof(string), owner => (field.GetValue(owner) as Type)?.Name, (owner, name) => field.SetValue(owner, ScreenNamed((string?)name)))
        {
            NamesClass = true,
        },
        _ when field.FieldType == typeof(Dictionary<string, object?>) => new(
            field.Name, field.FieldType, field.GetValue, (owner, values) => field.SetValue(owner, Plain((Dictionary<string, object?>?)values))),
        _ => new(field.Name, field.FieldType, field.GetValue, field.SetValue),
    };

    private static Type? ScreenNamed(string? name) => name is null ? null : RoomActionTypes.Find(RoomActionTypes.Kind.Screen, name);

    /// <summary>
    /// Null becomes an empty dictionary. A single value of another kind, such as a list, refuses
    /// them all.
    /// </summary>
    private static Dictionary<string, object?> Plain(Dictionary<string, object?>? values) =>
        (values ??= []).Values.All(value => value is null or string or bool or int or long or float or double)
            ? values
            : throw new SerializationException("An action may only set texts, numbers and flags.");
}
