namespace Zephra.Social;

/// <summary>The profile has never played the game.</summary>
public sealed class NoProfileForGameServiceException : ServiceException;
