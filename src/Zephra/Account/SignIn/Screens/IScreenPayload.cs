namespace Zephra.Account;

/// <summary>Marks what a <see cref="ScreenEvent"/> can carry.</summary>
public interface IScreenPayload;
