using System.Reflection;

namespace Zephra.Net;

/// <summary>Finds the readable names of message codes, for logs. The names are those of the constants in the given class.</summary>
internal sealed class MessageCodeNames(Type codes)
{
    private readonly Lazy<Dictionary<string, string>> names = new(() =>
        codes.GetFields(BindingFlags.Public | BindingFlags.Static).ToDictionary(field => (string)field.GetValue(null)!, field => field.Name));

    public string? Find(string code) => names.Value.GetValueOrDefault(code);
}
