namespace ContentFormat;

/// <summary>The languages that texts come in. A code is language and country: "nb_no".</summary>
public static class Languages
{
    /// <summary>Stands in for what the others lack.</summary>
    public const string Default = "en_us";

    public static IReadOnlyList<string> All { get; } =
        ["da_dk", "de_de", Default, "es_es", "fi_fi", "fr_fr", "nb_no", "nl_nl", "pl_pl", "sv_se", "tr_tr"];

    /// <summary>Writes a code as "nb_NO".</summary>
    public static string ToIso(string code) => code[..3] + code[3..].ToUpperInvariant();
}
