namespace Engine.UI;

/// <summary>
/// Called for each typed character. Returns the character to insert, or the null character to
/// insert none. In the latter case, it may change text and caret itself.
/// </summary>
public delegate char TextValidator(ref string text, ref int caret, char typed);
