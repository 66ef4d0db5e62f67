namespace Zephra.Social;

/// <summary>The player wants to know why unknown words are hidden.</summary>
public sealed class FilteredWordsTooltipReadMoreEvent : EventBase;
