using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;
using Engine;

namespace Plays;

/// <summary>
/// A copy of the program's code with statics of its own, so that several games can run in one process.
/// Machines are used again, since a new one has to compile all of it anew.
/// </summary>
internal sealed class Machine : AssemblyLoadContext
{
    private static readonly string[] OwnAssemblies = ["Engine", "Zephra", "Vyx2", "Plays", "Monkey", "Residents"];
    private static readonly ConcurrentStack<Machine> Idle = new();
    private static readonly Lazy<string> Copies = new(MakeFolder);
    private static readonly TimeSpan CollectionPeriod = TimeSpan.FromSeconds(5);
    private static readonly Timer Collector = new(static _ => PictureMemory.Collect());
    private static int machines;

    private readonly string folder = Path.Combine(Copies.Value, Interlocked.Increment(ref machines).ToString(CultureInfo.InvariantCulture));

    private Machine() => Collector.Change(CollectionPeriod, CollectionPeriod);

    public bool IsNew { get; private set; } = true;

    public static Machine Take() => Idle.TryPop(out var machine) ? machine : new Machine();

    public void GiveBack()
    {
        IsNew = false;
        Idle.Push(this);
    }

    /// <summary>The same lambda in this machine's code. Of what it has captured, objects of the game and the tests stay behind.</summary>
    public T Adopt<T>(T work)
        where T : Delegate
    {
        var module = LoadFromAssemblyName(work.Method.Module.Assembly.GetName()).ManifestModule;
        return ((MethodInfo)module.ResolveMethod(work.Method.MetadataToken)!).CreateDelegate<T>(Adopt(work.Target));
    }

    protected override Assembly? Load(AssemblyName name) =>
        OwnAssemblies.Contains(name.Name) ? LoadFromAssemblyPath(Copy(name.Name!)) : null;

    /// <summary>The native code in a file serves only the first who loads that file; all others would compile everything anew.</summary>
    private string Copy(string assembly)
    {
        Directory.CreateDirectory(folder);
        foreach (var file in (ReadOnlySpan<string>)[assembly + ".pdb", assembly + ".dll"])
            File.Copy(Path.Combine(AppContext.BaseDirectory, file), Path.Combine(folder, file));
        return Path.Combine(folder, assembly + ".dll");
    }

    private static string MakeFolder()
    {
        var folder = Directory.CreateTempSubdirectory("machines-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // Not every system lets go of code that has run.
            }
        };
        return folder;
    }

    /// <summary>A captured lambda comes along only if it has been adopted already.</summary>
    private object? AdoptCaptured(object? value) =>
        value is Delegate work ? (GetLoadContext(work.Method.Module.Assembly) == this ? work : null) : Adopt(value);

    private object? Adopt(object? value)
    {
        if (value?.GetType() is not { } type || !OwnAssemblies.Contains(type.Assembly.GetName().Name))
            return value;

        var own = LoadFromAssemblyName(type.Assembly.GetName()).GetType(type.FullName!)!;
        if (type.IsEnum)
            return Enum.ToObject(own, value);
        if (!type.IsDefined(typeof(CompilerGeneratedAttribute)))
            return null;

        var copy = RuntimeHelpers.GetUninitializedObject(own);
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var target = own.GetField(field.Name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!;
            if (AdoptCaptured(field.GetValue(value)) is { } captured && target.FieldType.IsInstanceOfType(captured))
                target.SetValue(copy, captured);
        }

        return copy;
    }
}
