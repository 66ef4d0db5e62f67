using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Engine;

/// <summary>A field or property that files contain and copies take over.</summary>
internal abstract class AuthoredMember(MemberInfo info) : IValueProvider
{
    public MemberInfo Info => info;

    /// <param name="info">A field, or a property with both accessors.</param>
    /// <param name="isPlain">Whether a copy can use the same value without copying it.</param>
    public static AuthoredMember Create(MemberInfo info, bool isPlain)
    {
        if (info is not PropertyInfo property || info.DeclaringType!.IsValueType)
            return new ReflectedMember(info, isPlain);

        var type = typeof(PropertyMember<,>).MakeGenericType(info.DeclaringType, property.PropertyType);
        return (AuthoredMember)Activator.CreateInstance(type, property, isPlain)!;
    }

    public abstract object? GetValue(object owner);

    public abstract void SetValue(object owner, object? value);

    public abstract void Copy(object from, object to, TreeCopier copier);
}

internal sealed class ReflectedMember(MemberInfo info, bool isPlain) : AuthoredMember(info)
{
    public override object? GetValue(object owner) => Info is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)Info).GetValue(owner);

    public override void SetValue(object owner, object? value)
    {
        if (Info is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)Info).SetValue(owner, value);
    }

    public override void Copy(object from, object to, TreeCopier copier) =>
        SetValue(to, isPlain ? GetValue(from) : copier.CopyValue(GetValue(from)));
}

/// <summary>Calls the accessors through delegates. Reflection would first have to generate code for each of them.</summary>
internal sealed class PropertyMember<TOwner, TValue>(PropertyInfo info, bool isPlain) : AuthoredMember(info)
    where TOwner : class
{
    private readonly Func<TOwner, TValue> get = info.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
    private readonly Action<TOwner, TValue> set = info.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

    public override object? GetValue(object owner) => get((TOwner)owner);

    public override void SetValue(object owner, object? value) => set((TOwner)owner, (TValue)value!);

    public override void Copy(object from, object to, TreeCopier copier)
    {
        var value = get((TOwner)from);
        set((TOwner)to, isPlain ? value : (TValue)copier.CopyValue(value)!);
    }
}
