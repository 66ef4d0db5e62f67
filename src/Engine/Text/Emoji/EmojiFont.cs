using Engine.Drawing;

namespace Engine.Text;

/// <summary>A font whose glyphs are line drawings of emoji. They keep their own colours, whatever the colour of the text.</summary>
/// <param name="Body">The colour of the area that the lines enclose.</param>
public sealed record EmojiFont(Font Font, Color Line, Color Body);
