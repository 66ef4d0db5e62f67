namespace Vyx2.Account;

/// <summary>The session cannot go on; the player is told so and logged out.</summary>
public sealed class LogOutUserWhenSomethingGoesWrongEvent : EventBase;
