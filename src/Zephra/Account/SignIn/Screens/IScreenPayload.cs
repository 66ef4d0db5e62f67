namespace Zephra.Account;

/// <summary>Marks the payloads of a <see cref="ScreenEvent"/>.</summary>
public interface IScreenPayload;
