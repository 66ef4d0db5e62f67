using GraphQLParser;
using GraphQLParser.AST;
using GraphQLParser.Exceptions;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>
/// An operation of a GraphQL document, or a part of one. Its own parts are declared variables ("$page: Int"), fields ("entries"), arguments ("page:")
/// and what arguments are given ("$page").
/// </summary>
internal sealed class QueryPart
{
    private const int MostLevels = 40;

    private readonly Dictionary<string, QueryPart> parts = [];

    private bool isAddition;

    /// <summary>The names of the declared variables.</summary>
    public IEnumerable<string> Variables => parts.Keys.Where(IsVariable).Select(declaration => declaration[1..declaration.IndexOf(':')]);

    public IEnumerable<string> Fields => parts.Keys.Where(name => !IsVariable(name));

    /// <summary>Reads all operations of a document. Gives null if it is malformed, or nested too deeply.</summary>
    public static List<(string Name, QueryPart Operation)>? Read(string text)
    {
        try
        {
            var document = Parser.Parse(text, new ParserOptions { Ignore = IgnoreOptions.All, MaxDepth = MostLevels });
            return [.. document.Definitions.OfType<GraphQLOperationDefinition>().Select(operation => (operation.Name?.StringValue ?? "", Read(operation)))];
        }
        catch (GraphQLParserException)
        {
            return null;
        }
    }

    /// <summary>The first part that an agreed operation lacks; null if it has them all.</summary>
    /// <param name="agreed">The agreed operation, or the same part of it.</param>
    /// <param name="withAdditions">Whether the parts with the mark count, too.</param>
    /// <param name="place">What the parts belong to.</param>
    public string? ExcessOver(QueryPart agreed, bool withAdditions, string place)
    {
        foreach (var (name, part) in parts)
        {
            if (!agreed.parts.TryGetValue(name, out var known) || (known.isAddition && !withAdditions))
                return $"\"{name}\" in \"{place}\"";
            if (part.ExcessOver(known, withAdditions, name) is { } excess)
                return excess;
        }

        return null;
    }

    /// <summary>Leaves only what was asked for. The answer decides how long this takes, not the query.</summary>
    public JToken Choose(JToken answer) => answer switch
    {
        JArray list => new JArray(list.Select(Choose)),
        JObject entry when parts.Count > 0 => new JObject(
            from member in entry.Properties()
            where parts.ContainsKey(member.Name)
            select new JProperty(member.Name, parts[member.Name].Choose(member.Value))),
        _ => answer,
    };

    private static bool IsVariable(string name) => name[0] == '$';

    private static QueryPart Read(GraphQLOperationDefinition definition)
    {
        var operation = new QueryPart();
        foreach (var variable in definition.Variables?.Items ?? [])
            operation.Add($"${variable.Variable.Name.StringValue}: {NameOf(variable.Type)}", variable.Directives);
        operation.Add(definition.SelectionSet);
        return operation;
    }

    private static string NameOf(GraphQLType type) => type switch
    {
        GraphQLNonNullType { Type: var inner } => NameOf(inner) + "!",
        GraphQLListType { Type: var inner } => $"[{NameOf(inner)}]",
        _ => ((GraphQLNamedType)type).Name.StringValue,
    };

    private QueryPart Add(string name, GraphQLDirectives? marks = null)
    {
        if (!parts.TryGetValue(name, out var part))
            parts.Add(name, part = new QueryPart());
        part.isAddition |= marks?.Items.Any(mark => mark.Name.Value == "addition") == true;
        return part;
    }

    private void Add(GraphQLSelectionSet? selection)
    {
        foreach (var node in selection?.Selections ?? [])
        {
            if (node is GraphQLField field)
            {
                var part = Add((field.Alias?.Name ?? field.Name).StringValue, field.Directives);
                foreach (var argument in field.Arguments?.Items ?? [])
                    part.Add(argument.Name, argument.Value);
                part.Add(field.SelectionSet);
            }
            else if (node is GraphQLInlineFragment fragment)
            {
                Add(fragment.SelectionSet);
            }
            else
            {
                Add("...");
            }
        }
    }

    private void Add(GraphQLName argument, GraphQLValue value)
    {
        var part = Add(argument.StringValue + ":");
        if (value is GraphQLObjectValue { Fields: var members })
            members?.ForEach(member => part.Add(member.Name, member.Value));
        else
            part.Add(value is GraphQLVariable variable ? "$" + variable.Name.StringValue : value.Kind.ToString());
    }
}
