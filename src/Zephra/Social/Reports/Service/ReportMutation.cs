namespace Zephra.Social;

/// <summary>Builds a GraphQL mutation from several fields, and declares the variables that they use.</summary>
public sealed class ReportMutation(string name)
{
    private readonly List<string> fields = [];
    private readonly List<string> declarations = [];

    public Dictionary<string, string> Variables { get; } = [];

    public string Text => fields.Count > 0
        ? $"mutation {name}({string.Join(", ", declarations)}) {{ {string.Join(' ', fields)} }}"
        : throw new ServiceException("No query was constructed");

    /// <summary>Adds a field whose result is a Boolean.</summary>
    public void Add(string field, params Argument[] arguments) => fields.Add($"{field}({Declare(arguments)})");

    /// <summary>Adds a field that takes its arguments as a single input object and returns an object.</summary>
    public void AddWithInput(string field, params Argument[] members) => fields.Add($"{field}(input: {{ {Declare(members)} }}) {{ success }}");

    private string Declare(Argument[] arguments)
    {
        foreach (var argument in arguments)
        {
            if (Variables.TryAdd(argument.Name, argument.Value ?? ""))
                declarations.Add($"${argument.Name}: {argument.Type}!{argument.Mark}");
        }

        return string.Join(", ", arguments.Select(argument => $"{argument.Name}: ${argument.Name}{argument.Mark}"));
    }

    public sealed record Argument(string Name, string? Value, string Type = "String", string Mark = "");
}
