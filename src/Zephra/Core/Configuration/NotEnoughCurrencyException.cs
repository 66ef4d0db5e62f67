namespace Zephra.Core;

/// <summary>Raised when the backend refuses something that the player cannot pay.</summary>
public sealed class NotEnoughCurrencyException : Exception;
