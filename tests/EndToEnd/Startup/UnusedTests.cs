using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using EndToEnd.Content;

namespace EndToEnd.Startup;

/// <summary>Finds methods and constants of the framework and the game whose names stand nowhere else in code and content. Tests do not count.</summary>
public sealed partial class UnusedTests
{
    /// <summary>Delete what you find here, or use it. The list says why some stay; a name that is used leaves it.</summary>
    [Fact]
    public void Only_what_the_list_names_is_unused()
    {
        var content = Repository.ContentFiles(ending: ".json").Select(file => File.ReadAllText(Path.Combine(Repository.ContentFolder, file)));
        var mentions = Repository.SourceFiles().Select(code => Comment().Replace(code.Source, "")).Concat(content)
            .SelectMany(text => Word().Matches(text)).CountBy(word => word.Value).ToDictionary();
        var unused =
            from code in Repository.Code()
            from member in Member().Matches(code.Source)
            let name = member.Groups["name"].Value
            where mentions[name] == 1
            select name;

        Assert.Empty(unused.Except(ReadList()));
        Assert.DoesNotContain(ReadList(), name => mentions.GetValueOrDefault(name) > 1);
    }

    private static IEnumerable<string> ReadList([CallerFilePath] string thisFile = "") =>
        from line in File.ReadLines(Path.Combine(Path.GetDirectoryName(thisFile)!, "UnusedButNeeded.txt"))
        where line.Length > 0 && line[0] != '#'
        from name in line.Split(' ')[1..]
        select name;

    [GeneratedRegex(@"^\s*//.*$", RegexOptions.Multiline)]
    private static partial Regex Comment();

    [GeneratedRegex(@"[A-Za-z_]\w*")]
    private static partial Regex Word();

    [GeneratedRegex(@"^ +(?:(?:public|internal|protected|private|static|async|virtual|new)\s+)+(?!class|record|struct|event)[\w<>\[\],.?() ]*?\b(?<name>\w+)(?:<[\w, ]+>)?\(|\bconst\s+\w+\s+(?<name>\w+)\s=", RegexOptions.Multiline)]
    private static partial Regex Member();
}
