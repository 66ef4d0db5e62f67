using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Compiles code before its first use, which would otherwise hold up the frame in which a screen first opens.</summary>
public static class CodeAhead
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>With fewer, the compiling would take the processor from the game.</summary>
    private const int FewestProcessors = 4;

    /// <summary>Works on a thread of its own. None of the code runs, not even static constructors.</summary>
    /// <param name="assemblies">What is needed first comes first.</param>
    public static Task Compile(params Assembly[] assemblies) => Environment.ProcessorCount < FewestProcessors
        ? Task.CompletedTask
        : Task.Factory.StartNew(() => Array.ForEach(assemblies, CompileNow), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    private static void CompileNow(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes().Where(type => !type.ContainsGenericParameters))
        {
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)).Where(CanBeCompiled))
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    /// <summary>Calls into native libraries are left alone, as some of those exist only on other systems.</summary>
    private static bool CanBeCompiled(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false }
        && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl)
        && !method.MethodImplementationFlags.HasFlag(MethodImplAttributes.Runtime);
}
