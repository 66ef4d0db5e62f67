namespace Engine.UI;

/// <summary>
/// Asked for each typed character. It returns the character to insert, or the null character to insert none; it may
/// then have changed the text and the caret itself.
/// </summary>
public delegate char TextValidator(ref string text, ref int caret, char typed);
