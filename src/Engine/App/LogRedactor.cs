using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Removes passwords, tokens and other secrets from a text before it is logged or sent, and the user's own folder, which is often called after him.</summary>
/// <remarks>
/// If it is unclear where a secret ends, more is removed rather than less. Texts may be long and come from anywhere, so
/// no pattern may go over the same characters again and again.
/// </remarks>
public static partial class LogRedactor
{
    private const string Cut = "***";
    private const string SecretWord = "(?:password|passwd|pwd|token|secret|credential|api[_-]?key)";

    private static readonly Regex Home = FindFolder(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify));

    public static string Clean(string text)
    {
        text = Home.Replace(text, "~");
        text = JsonMember().Replace(text, "${name}" + Cut);
        text = PrintedMember().Replace(text, "${name}" + Cut);
        text = Assignment().Replace(text, "${name}" + Cut);
        text = Authorization().Replace(text, "${name}" + Cut);
        text = SignedToken().Replace(text, Cut);
        return AddressLogin().Replace(text, Cut);
    }

    /// <summary>A user's folder as paths, addresses and JSON write it. Windows also knows it by a short name, as in "LILLIS~1".</summary>
    internal static Regex FindFolder(string home)
    {
        var names = home.Split(['/', '\\'], StringSplitOptions.RemoveEmptyEntries).Select(Regex.Escape).ToArray();
        if (names.Length == 0)
            return new Regex("(?!)");

        const string Slash = @"[\\/]{1,4}";
        names[^1] = $@"(?:{names[^1]}|\w{{1,6}}~\d)";
        return new Regex($@"(?<!\w){(home[0] is '/' ? Slash : "")}{string.Join(Slash, names)}(?!\w)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }

    /// <summary>A JSON property with a secret name. In JSON that is itself a string within other JSON, quotes have backslashes before them.</summary>
    [GeneratedRegex(
        @"(?<name>" + SecretWord + @"[^""\\]{0,40}(?<quote>\\*"")\s*:\s*)(?:\k<quote>.*?(?:(?<!\\)\k<quote>|$)|\[[^\]]*\]?|[^\s,{}\[\]""\\]+)",
        RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex JsonMember();

    /// <summary>A property with a secret name, as a record's ToString writes it.</summary>
    [GeneratedRegex(@"(?<name>" + SecretWord + @"\w{0,40} = )(?!\w+ \{).*?(?=, \w+ = | \}|$)", RegexOptions.IgnoreCase | RegexOptions.Multiline)]
    private static partial Regex PrintedMember();

    /// <summary>A form field, a URL parameter or a header with a secret name.</summary>
    [GeneratedRegex(
        @"(?<name>" + SecretWord + @"(?:[_-]?(?:s|\d+|hash|value|text|key))?\s*[=:]\s*)(?!\*\*\*|\w+ \{)(?:bearer\s+)?(?:""[^""]*""?|'[^']*'?|[^\s&""']+)",
        RegexOptions.IgnoreCase)]
    private static partial Regex Assignment();

    [GeneratedRegex(
        @"(?<name>\bauthorization[""'\s]*[:=][""'\s]*(?>(?:(?:bearer|basic)\s+)?)|\bbearer\s+)(?!\*\*\*)[\w.~+/=-]{6,}",
        RegexOptions.IgnoreCase)]
    private static partial Regex Authorization();

    [GeneratedRegex(@"\beyJ[\w-]{6,}(?:\.[\w-]*)*")]
    private static partial Regex SignedToken();

    [GeneratedRegex(@"(?<=://)[^/\s@?#]+(?=@)")]
    private static partial Regex AddressLogin();
}
