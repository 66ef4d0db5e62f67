namespace Zephra.Account;

public abstract class LoginBase
{
    private const char Separator = '|';
    private const string UnknownRegion = "IT";

    public bool IsGuest { get; set; }

    /// <summary>The region's two letters, "|" and the name, as in "GB|Name".</summary>
    public string? LoginName { get; set; }

    public string? Password { get; set; }

    /// <param name="region">A region such as "GB", or a culture such as "en-GB", of which only the country is used.</param>
    /// <param name="name">The name without its region.</param>
    public static string JoinRegionAndName(string region, string? name) => region[(region.IndexOf('-') + 1)..] + Separator + name;

    public static string GetRegion(string? loginName) =>
        loginName?.Split(Separator, 2) is [var region, _] ? region : UnknownRegion;

    /// <summary>Whether two names differ only in how they are typed: in capital letters, accents, strokes and dots.</summary>
    public static bool IsSameName(string? name, string? other) => name is not null && other is not null && NameSpelling.Of(name) == NameSpelling.Of(other);

    /// <summary>The name without its region.</summary>
    public static string? GetPrettyName(string? displayName) => displayName?[(displayName.IndexOf(Separator) + 1)..];
}
