namespace Zephra.Social;

/// <summary>The key, in the global values, of the messenger that the main screen has opened last.</summary>
public sealed class LastMessenger;
