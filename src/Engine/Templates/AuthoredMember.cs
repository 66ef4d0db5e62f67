using System.Reflection;

namespace Engine;

/// <summary>A field or property that files and copies carry.</summary>
internal sealed class AuthoredMember
{
    private readonly FieldInfo? field;
    private readonly MethodInvoker? getter;
    private readonly MethodInvoker? setter;

    public AuthoredMember(MemberInfo info, bool isPlain)
    {
        Info = info;
        IsPlain = isPlain;
        field = info as FieldInfo;
        if (info is PropertyInfo property)
        {
            getter = MethodInvoker.Create(property.GetMethod!);
            setter = MethodInvoker.Create(property.SetMethod!);
        }
    }

    public MemberInfo Info { get; }

    /// <summary>Whether the value can be taken over as it is, because it holds nothing that a copy needs for its own.</summary>
    public bool IsPlain { get; }

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : getter!.Invoke(owner);

    public void Set(object owner, object? value)
    {
        if (field is not null)
            field.SetValue(owner, value);
        else
            setter!.Invoke(owner, value);
    }
}
