namespace Zephra.SignIn;

/// <summary>Proves to the backend that a person signs up.</summary>
public sealed class RecaptchaManager;
