namespace Vyx2.Account;

/// <summary>Something went wrong and the session cannot continue. The player is told so and logged out.</summary>
public sealed class LogOutUserWhenSomethingGoesWrongEvent : EventBase;
