using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Reads colours written as "#RRGGBBAA" or a short form of that, as a list, or as an object with the channels.</summary>
internal sealed class ColorJson() :
    NumberListJson<Color>(["r", "g", "b", "a"], n => new Color(n[0], n[1], n[2], n[3]), c => [c.R, c.G, c.B, c.A], Color.Black)
{
    public override Color Read(JToken token, Color present)
    {
        if (token.Type != JTokenType.String)
            return base.Read(token, present);

        return Color.TryParse((string?)token, out var color)
            ? color
            : throw new FormatException($"\"{token}\" is no colour; write #RRGGBB or #RRGGBBAA.");
    }
}
