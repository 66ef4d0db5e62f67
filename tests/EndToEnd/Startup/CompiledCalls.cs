/*
 * Reads the IL of methods and constructors in the given assemblies and collects the methods that
 * it names. The constructor does this in a fixed order: it first links overrides and
 * implementations to what stands above them and then records the calls, since Top gives the final
 * Id only when all links are there. FindUncalled afterwards compares its candidates with that set.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace EndToEnd.Startup;

/// <summary>
/// Knows from the compiled code which methods are called. A method counts as one with those that it overrides or implements, and a call from
/// itself counts for nothing.
/// </summary>
internal sealed class CompiledCalls
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const int TwoByteCode = 0xFE;

    /// <summary>
    /// OpCode.Value is a signed short, so ceq (FE 01) would be negative. The cast to ushort makes
    /// its key 0xFE01, the number that CallsOf puts together from the two bytes.
    /// </summary>
    private static readonly Dictionary<int, OpCode> Codes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => (int)(ushort)code.Value);

    private readonly Type[] types;

    /// <summary>For each method the one that it overrides or implements.</summary>
    private readonly Dictionary<Id, Id> above = [];
    private readonly HashSet<Id> called = [];

    public CompiledCalls(params Assembly[] assemblies)
    {
        types = [.. assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.IsAssignableTo(typeof(Delegate)))];
        foreach (var method in types.SelectMany(type => type.GetMethods(Own)).Where(method => method.IsVirtual))
            Join(method, method.GetBaseDefinition());
        foreach (var type in types.Where(type => !type.IsInterface))
            JoinWithInterfaces(type);
        foreach (var method in types.SelectMany(type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))))
            called.UnionWith(CallsOf(method).Where(other => other != Top(method)));
    }

    /// <summary>The methods of an assembly that nothing calls, without those that share their name with one that is called.</summary>
    public IEnumerable<MethodInfo> FindUncalled(Assembly assembly) =>
        from type in types
        where type.Assembly == assembly && IsWritten(type)
        from methods in type.GetMethods(Own).Where(IsWritten).GroupBy(method => method.Name)
        where methods.All(method => Top(method) == Id.Of(method) && !called.Contains(Id.Of(method)))
        select methods.First();

    /// <summary>
    /// A '&lt;' marks lambdas and other generated names, a '.' explicit implementations such as
    /// IDisposable.Dispose. Accessors and operators go by IsSpecialName.
    /// </summary>
    private static bool IsWritten(MemberInfo member) => member is not MethodInfo { IsSpecialName: true } &&
        !member.Name.AsSpan().ContainsAny('<', '.') && !member.IsDefined(typeof(CompilerGeneratedAttribute));

    /// <summary>
    /// Links the tops, not the methods themselves. If B.M overrides A.M and implements I.M, B.M
    /// leads to A.M and then A.M to I.M, so all three share one top. Equal tops get no link, as it
    /// would send Top round for ever.
    /// </summary>
    private void Join(MethodInfo method, MethodInfo upper)
    {
        var (lowest, highest) = (Top(method), Top(upper));
        if (lowest != highest)
            above[lowest] = highest;
    }

    private void JoinWithInterfaces(Type type)
    {
        foreach (var map in type.GetInterfaces().Select(type.GetInterfaceMap))
        {
            foreach (var (upper, method) in map.InterfaceMethods.Zip(map.TargetMethods))
                Join(method, upper);
        }
    }

    private Id Top(MethodBase method)
    {
        var top = Id.Of(method);
        while (above.TryGetValue(top, out var next))
            top = next;
        return top;
    }

    private IEnumerable<Id> CallsOf(MethodBase method)
    {
        var body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // GetGenericArguments throws for a constructor, hence the question before it.
        // ResolveMember needs both lists for tokens that speak of type parameters.
        var (typeArguments, arguments) = (method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
        for (var i = 0; i < body.Length;)
        {
            // The first look at body[i] does not advance, the reads do: 28 gives call after one
            // byte, FE 06 gives ldftn after two. Then i stands at the operand.
            var code = Codes[body[i] == TwoByteCode ? (body[i++] << 8) | body[i++] : body[i++]];
            // Also ldftn and ldtoken count, so a method that is only handed over as a delegate is
            // called. Tokens of types and fields are no MethodBase and drop out.
            if (code.OperandType is OperandType.InlineMethod or OperandType.InlineTok &&
                method.Module.ResolveMember(BitConverter.ToInt32(body, i), typeArguments, arguments) is MethodBase other)
                yield return Top(other);
            // With a wrong length, bytes of an operand would pass for codes. A switch holds a
            // count and as many targets of 4 bytes: three targets take 4 + 12 = 16.
            i += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(body, i)),
                _ => 4,
            };
        }
    }

    /// <summary>A method as it is written, whatever its type arguments are.</summary>
    private readonly record struct Id(Module Module, int Token)
    {
        public static Id Of(MethodBase method) => new(method.Module, method.MetadataToken);
    }
}
