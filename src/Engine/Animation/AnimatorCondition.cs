/*
 * Turns the text of a transition's condition into a parameter name, a comparison and a number, and
 * tests it against the parameter's present value. The JSON converter calls Parse on reading; later
 * Animator.TryUse looks up the value by Hash and passes it to Holds. Bools arrive there as 0 or 1.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Engine.Animation;

/// <summary>A condition on a parameter, written "open", "!open", "level = 2", "level != 2", "level &lt; 2" or "level > 2".</summary>
[JsonConverter(typeof(AnimatorConditionJson))]
public readonly record struct AnimatorCondition(string Parameter, string Comparison, int Value)
{
    internal int Hash { get; } = Animator.Hash(Parameter);

    public static AnimatorCondition Parse(string text)
    {
        // "!=" has to come before "=", or "level != 2" would be cut into "level !" and 2.
        foreach (var comparison in (ReadOnlySpan<string>)["!=", "=", "<", ">"])
        {
            var at = text.IndexOf(comparison, StringComparison.Ordinal);
            if (at > 0)
                return new AnimatorCondition(text[..at].Trim(), comparison, int.Parse(text[(at + comparison.Length)..], CultureInfo.InvariantCulture));
        }

        // Without a comparison, "open" becomes open != 0 and "!open" becomes open = 0.
        return text.StartsWith('!') ? new AnimatorCondition(text[1..].Trim(), "=", 0) : new AnimatorCondition(text.Trim(), "!=", 0);
    }

    internal bool Holds(int value) => Comparison switch
    {
        "=" => value == Value,
        "<" => value < Value,
        ">" => value > Value,
        _ => value != Value,
    };
}

internal sealed class AnimatorConditionJson : JsonConverter<AnimatorCondition>
{
    public override bool CanWrite => false;

    public override AnimatorCondition ReadJson(JsonReader reader, Type objectType, AnimatorCondition existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        try
        {
            return AnimatorCondition.Parse(reader.Value as string ?? "");
        }
        catch (FormatException)
        {
            // Text such as "level = high" ends here, because int.Parse rejects "high".
            throw reader.Refuse($"\"{reader.Value}\" is no condition.");
        }
    }

    public override void WriteJson(JsonWriter writer, AnimatorCondition value, JsonSerializer serializer) => throw new NotSupportedException();
}
