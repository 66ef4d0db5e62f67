using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using EndToEnd.Content;
using Engine;
using Vyx2.Shops;
using Vyx2.Startup;
using Zephra.Startup;

namespace EndToEnd.Startup;

/// <summary>Finds methods and constants of the framework and the game that neither code nor content uses. Tests do not count.</summary>
public sealed partial class UnusedTests
{
    private static readonly Assembly[] Judged = [typeof(ZephraLoader).Assembly, typeof(VYX2Loader).Assembly];

    /// <summary>Delete what you find here, or use it. The list says why some stay; a name that is used leaves it.</summary>
    [Fact]
    public void Only_what_the_list_names_is_unused()
    {
        string[] unused = [.. FindUnusedMethods().Concat<MemberInfo>(FindUnusedConstants()).Select(member => $"{member.DeclaringType!.Name.Split('`')[0]}: {member.Name}")];
        var (listed, added) = (ReadList().ToList(), unused.Except(ReadList()).Order().ToList());
        Assert.True(added is [], "Nothing uses\n" + string.Join('\n', added));
        Assert.True(listed.TrueForAll(unused.Contains), "These are used, or gone\n" + string.Join('\n', listed.Except(unused)));
    }

    private static IEnumerable<MethodInfo> FindUnusedMethods()
    {
        var calls = new CompiledCalls([typeof(Runtime).Assembly, .. Judged]);
        var program = Words(Repository.SourceFiles("Vyx2.Desktop"));
        var calledByAnimations = Repository.TextsInContent().Where(text => text.Member == "call").Select(text => text.Value).ToHashSet();
        return Judged.SelectMany(calls.FindUncalled).Where(method => !calledByAnimations.Contains(method.Name) && !IsIn(program, method));
    }

    private static bool IsIn(Dictionary<string, int> program, MethodInfo method) =>
        program.ContainsKey(method.Name) && (program.ContainsKey(method.DeclaringType!.Name) || method.IsDefined(typeof(ExtensionAttribute)));

    /// <summary>
    /// The compiler puts the values of constants in the places of their names, so only the sources tell where they are used. Two classes hold
    /// the tags of the content, as the build writes them.
    /// </summary>
    private static IEnumerable<FieldInfo> FindUnusedConstants()
    {
        var code = Words(Repository.SourceFiles());
        var content = Words(Repository.ContentFiles(ending: ".json").Select(file => (file, File.ReadAllText(Path.Combine(Repository.ContentFolder, file)))));
        return
            from type in Judged.SelectMany(assembly => assembly.GetTypes())
            where !type.IsEnum && type.Name is not (nameof(ItemTags) or "TagNumbers")
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where field.IsLiteral && code.GetValueOrDefault(field.Name) == 1 && !content.ContainsKey(field.Name)
            select field;
    }

    private static Dictionary<string, int> Words(IEnumerable<(string File, string Text)> files) =>
        files.SelectMany(file => Word().Matches(Comment().Replace(file.Text, ""))).CountBy(word => word.Value).ToDictionary();

    private static IEnumerable<string> ReadList([CallerFilePath] string thisFile = "") =>
        from line in File.ReadLines(Path.Combine(Path.GetDirectoryName(thisFile)!, "UnusedButNeeded.txt"))
        where line.Length > 0 && line[0] != '#'
        let parts = line.Split(' ')
        from name in parts[1..]
        select $"{parts[0]} {name}";

    [GeneratedRegex(@"^\s*//.*$", RegexOptions.Multiline)]
    private static partial Regex Comment();

    [GeneratedRegex(@"[A-Za-z_]\w*")]
    private static partial Regex Word();
}
