namespace Zephra.Creations;

/// <summary>The text filter's answer. It contains one result for each of two policies; the player's own policy decides which one counts.</summary>
public sealed class PreCheckTextResponseData
{
    public string OriginalText { get; set; } = "";

    public bool IsMessageOk { get; set; }

    public PolicyData UnrestrictedPolicy { get; set; } = new();

    public PolicyData RestrictedPolicy { get; set; } = new();

    public int Policy { get; set; }

    public string PolicyName { get; set; } = "";

    public PolicyType PolicyType => (PolicyType)Policy;

    public PolicyData GetPolicyData() => PolicyType switch
    {
        PolicyType.LessRestricted => UnrestrictedPolicy,
        PolicyType.MoreRestricted => RestrictedPolicy,
        _ => throw new InvalidOperationException("Unknown policy in PreCheckTextResponseData"),
    };

    public bool HasFilteredData() => GetPolicyData().HasFilteredParts;

    /// <summary>Gives the text as other players would see it.</summary>
    public string GetFilteredText() => GetPolicyData() is { HasFilteredParts: true } policy ? policy.FilteredText : OriginalText;

    public sealed class PolicyData
    {
        public FilteredPartData[] FilteredParts { get; set; } = [];

        public bool HasFilteredParts { get; set; }

        public string FilteredText { get; set; } = "";

        /// <summary>Why the parts were filtered, in the numbers that the filter also uses for messages.</summary>
        public long HighestRiskLevel { get; set; }
    }

    /// <summary>A filtered part of the text. Start and end are the positions of its first and last character.</summary>
    public sealed class FilteredPartData
    {
        public int Start { get; set; }

        public int End { get; set; }

        public string Match { get; set; } = "";
    }
}
