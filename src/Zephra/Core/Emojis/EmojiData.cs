namespace Zephra.Core;

/// <summary>An emoji and the codes that people type for it.</summary>
/// <param name="Emoji">The symbol; it may be several characters long.</param>
/// <param name="Emoticons">Codes such as ":)".</param>
public sealed record EmojiData(string Name, string Emoji, IReadOnlyList<string> Tags, string Description, IReadOnlyList<string> Emoticons);
