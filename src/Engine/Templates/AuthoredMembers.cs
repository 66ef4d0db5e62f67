using System.Collections.Concurrent;
using System.Reflection;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// Decides which members of an object files contain and copies take over: public fields, properties with a
/// public getter and setter, and members marked <see cref="AuthoredAttribute"/>. The member's type must be
/// one that a file can hold: numbers, texts, enums, plain structs, engine objects, types with a JSON form
/// of their own, classes marked <see cref="AuthoredAttribute"/>, and lists and dictionaries of these. This
/// leaves out event handlers, services and temporary state. Inside plain data, all classes are allowed.
/// </summary>
internal static class AuthoredMembers
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Type[] Collections = [typeof(List<>), typeof(Dictionary<,>), typeof(OrderedDictionary<,>)];
    private static readonly ConcurrentDictionary<Type, AuthoredMember[]> ByType = new();
    private static readonly ConcurrentDictionary<Type, bool> Plain = new();

    /// <summary>The authored members of a type in the order of declaration, starting with those of base classes.</summary>
    public static AuthoredMember[] Of(Type type) => ByType.GetOrAdd(type, Collect);

    /// <summary>Whether objects can share a value of the type, so that it need not be copied.</summary>
    public static bool IsPlain(Type type) => Plain.GetOrAdd(type, static t =>
        t.IsPrimitive || t.IsEnum || t == typeof(string) || HasOwnForm(t) ||
        (t.IsValueType && FieldsOf(t).All(field => IsPlain(field.FieldType))));

    private static AuthoredMember[] Collect(Type type)
    {
        var members = new List<AuthoredMember>();
        for (var at = type; at is not null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
        {
            var own = at.GetMembers(Declared)
                .Where(member => IsOpen(member) && CanHold(TypeOf(member), member, type))
                .OrderBy(member => member.MetadataToken)
                .Select(member => AuthoredMember.Create(member, IsPlain(TypeOf(member))));
            members.InsertRange(0, own);
        }

        return [.. members];
    }

    private static bool IsOpen(MemberInfo member)
    {
        if (member.IsDefined(typeof(NotAuthoredAttribute)))
            return false;

        var isMarked = member.IsDefined(typeof(AuthoredAttribute));
        return member switch
        {
            FieldInfo field => !field.IsInitOnly && !field.IsLiteral && (field.IsPublic || isMarked),
            PropertyInfo { GetMethod: { } getter, SetMethod: { } setter } property =>
                property.GetIndexParameters().Length == 0 && getter.GetBaseDefinition() == getter &&
                ((getter.IsPublic && setter.IsPublic) || isMarked),
            _ => false,
        };
    }

    private static Type TypeOf(MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    private static bool CanHold(Type type, MemberInfo member, Type owner)
    {
        if (IsPlain(type) || typeof(EngineObject).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute)))
            return true;
        if (typeof(Delegate).IsAssignableFrom(type) || type.IsPointer || type.IsByRef || type.IsByRefLike)
            return false;
        if (type.IsArray)
            return CanHold(type.GetElementType()!, member, owner);
        if (IsCollection(type))
            return type.GetGenericArguments().All(argument => CanHold(argument, member, owner));
        if (type.IsInterface || type.IsAbstract || type == typeof(object))
            return member.IsDefined(typeof(AuthoredAttribute));

        return type.IsValueType
            ? FieldsOf(type).All(field => CanHold(field.FieldType, member, owner))
            : !typeof(EngineObject).IsAssignableFrom(owner);
    }

    private static bool IsCollection(Type type) => type.IsGenericType && Collections.Contains(type.GetGenericTypeDefinition());

    private static bool HasOwnForm(Type type) =>
        type.IsDefined(typeof(JsonConverterAttribute)) || type.IsDefined(typeof(NamedByKeyAttribute));

    private static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
}
