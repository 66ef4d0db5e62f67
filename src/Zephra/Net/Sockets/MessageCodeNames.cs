using System.Reflection;

namespace Zephra.Net;

/// <summary>The names that a class of constants gives to the codes of messages, for people who read logs.</summary>
internal sealed class MessageCodeNames(Type codes)
{
    private readonly Lazy<Dictionary<string, string>> names = new(() =>
        codes.GetFields(BindingFlags.Public | BindingFlags.Static).ToDictionary(field => (string)field.GetValue(null)!, field => field.Name));

    public string? Find(string code) => names.Value.GetValueOrDefault(code);
}
