namespace Zephra.Social;

/// <summary>Opens the explanation of why unknown words are hidden.</summary>
public sealed class FilteredWordsTooltipReadMoreEvent : EventBase;
