namespace ContentFormat;

/// <summary>The languages of the game's texts. A code consists of language and country, as in "nb_no".</summary>
public static class Languages
{
    /// <summary>The language whose texts are shown if another language lacks them.</summary>
    public const string Default = "en_us";

    public static IReadOnlyList<string> All { get; } =
        ["da_dk", "de_de", Default, "es_es", "fi_fi", "fr_fr", "nb_no", "nl_nl", "pl_pl", "sv_se", "tr_tr"];

    /// <summary>Writes a code with the country in capital letters, as in "nb_NO".</summary>
    public static string ToIso(string code) => code[..3] + code[3..].ToUpperInvariant();
}
