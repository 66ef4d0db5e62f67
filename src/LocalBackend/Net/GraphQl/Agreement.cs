namespace LocalBackend.Net;

/// <summary>
/// The operations that were agreed for all backends. What goes beyond them is refused here, because the game would only find out at a backend that
/// somebody else has built.
/// </summary>
internal static class Agreement
{
    private const string File = "Agreed.graphql";

    private static readonly ILookup<string, QueryPart> Operations = QueryPart.Read(ReadFile())!.ToLookup(entry => entry.Name, entry => entry.Operation);

    /// <summary>Says what is wrong with an operation; null if it was agreed.</summary>
    /// <param name="name">The name of the operation. Two agreed ones may have the same.</param>
    /// <param name="asked">What a client has sent.</param>
    /// <param name="withAdditions">Whether the client may also ask for what not all backends know.</param>
    public static string? ProblemOf(string name, QueryPart asked, bool withAdditions)
    {
        var excesses = Operations[name].Select(agreed => asked.ExcessOver(agreed, withAdditions, name)).ToList();
        return excesses.Contains(null) ? null
            : $"The query {name} has {excesses.FirstOrDefault() ?? "a name"}, which was not agreed for all backends. {File} lists what was, and what only some know.";
    }

    private static string ReadFile()
    {
        using var reader = new StreamReader(typeof(Agreement).Assembly.GetManifestResourceStream(File)!);
        return reader.ReadToEnd();
    }
}
