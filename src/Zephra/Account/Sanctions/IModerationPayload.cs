namespace Zephra.Account;

/// <summary>Marks the payloads of a <see cref="ModerationEvent"/>.</summary>
public interface IModerationPayload;
