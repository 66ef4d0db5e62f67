namespace Zephra.UI;

/// <summary>Marks what a <see cref="ScreenEvent"/> can carry.</summary>
public interface IScreenPayload;
