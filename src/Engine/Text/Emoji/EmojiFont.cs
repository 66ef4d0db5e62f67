using Engine.Drawing;

namespace Engine.Text;

/// <summary>A font whose glyphs are line drawings. They keep their colours in every text, as pictures of emoji do.</summary>
/// <param name="Body">What the lines enclose.</param>
public sealed record EmojiFont(Font Font, Color Line, Color Body);
