using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Vyx2.Quests;

/// <summary>Creates the units of a flow graph and connects them. Mistakes are reported with their line in the file.</summary>
internal sealed class FlowReader(SceneObject? owner)
{
    private const string Reference = "#";

    /// <summary>Keys in a line of the file that are not values of its unit.</summary>
    private static readonly string[] Words = ["on", "do", "get", "id", "port"];

    private readonly Dictionary<string, Unit> named = [];

    /// <summary>Connections that are made at the end, because a line can refer to a unit that is defined later in the file.</summary>
    private readonly List<Action> joins = [];

    public IReadOnlyList<FlowEventUnit> Read(JToken flows)
    {
        var starts = flows.Select(ReadFlow).ToList();
        joins.ForEach(join => join());
        return starts;
    }

    private FlowEventUnit ReadFlow(JToken flow)
    {
        var start = (FlowEventUnit)ReadUnit(flow, "on", typeof(FlowEventUnit));
        ReadLines(flow["do"] ?? throw Refuse(flow, "Nothing is done here: \"do\" lists what follows the event."), [start.Trigger]);
        return start;
    }

    /// <summary>Reads a list of lines. Returns the exits of the last one, at which the flow continues.</summary>
    private List<ControlOutput> ReadLines(JToken lines, List<ControlOutput> exits)
    {
        foreach (var line in lines)
        {
            if (exits.Count == 0)
                throw Refuse(line, "No flow comes here.");

            exits = line["go"] is { } target ? Jump(target, exits) : ReadLine(line, exits);
        }

        return exits;
    }

    private List<ControlOutput> Jump(JToken target, List<ControlOutput> from)
    {
        joins.Add(() => Join(from, Named(target, (string)target!), target));
        return [];
    }

    /// <summary>
    /// Reads a line and returns the exits that lead to the next line. Only the first exit does, except for a choice, where both do. The other exits
    /// can have lines of their own, after which the flow ends.
    /// </summary>
    private List<ControlOutput> ReadLine(JToken line, List<ControlOutput> from)
    {
        var unit = line["if"] is null ? ReadUnit(line, "do", typeof(Unit)) : Fill(new Choice(), line);
        Join(from, unit, line);

        var exits = new List<ControlOutput>();
        foreach (var (key, port) in unit.Ports)
        {
            if (port is not ControlOutput exit)
                continue;

            var isMain = unit is Choice || exits.Count == 0;
            var ends = line[key] is { } lines ? ReadLines(lines, [exit]) : [exit];
            if (isMain)
                exits.AddRange(ends);
        }

        return exits;
    }

    private Unit ReadUnit(JToken source, string word, Type kind)
    {
        var name = source is JObject ? source[word] : null;
        if (name is not JValue { Value: string typeName })
            throw Refuse(source, $"\"{word}\" names a {kind.Name} here.");

        try
        {
            return Fill((Unit)Activator.CreateInstance(TypeCatalogue.Get(typeName, kind))!, source);
        }
        catch (ArgumentException e)
        {
            throw Refuse(name, e.Message);
        }
    }

    private Unit Fill(Unit unit, JToken source)
    {
        unit.Owner = owner;
        if (source["id"] is { } id && !named.TryAdd((string)id!, unit))
            throw Refuse(id, $"The id \"{id}\" is given twice.");

        // Some units have a variable number of ports. The property that sets the number must be read before the ports are filled.
        var entries = ((JObject)source).Properties().Where(entry => !Words.Contains(entry.Name)).ToList();
        const BindingFlags InAnyCase = BindingFlags.IgnoreCase | BindingFlags.Instance | BindingFlags.Public;
        foreach (var entry in entries.ToList())
        {
            if (unit.FindPort(entry.Name) is not null || unit.GetType().GetProperty(entry.Name, InAnyCase) is not { SetMethod.IsPublic: true } setting)
                continue;

            setting.SetValue(unit, ReadLiteral(entry.Value, setting.PropertyType));
            entries.Remove(entry);
        }

        foreach (var entry in entries)
        {
            switch (unit.FindPort(entry.Name))
            {
                case IValueInput input:
                    ReadValue(input, entry.Value);
                    break;
                case not ControlOutput:
                    throw Refuse(entry, $"{unit.GetType().Name} has no \"{entry.Name}\".");
            }
        }

        var missing = unit.Ports.FirstOrDefault(port => port.Value is IValueInput { IsRequired: true } && source[port.Key] is null).Key;
        return missing is null ? unit : throw Refuse(source, $"{unit.GetType().Name} needs a value for \"{missing}\".");
    }

    private void ReadValue(IValueInput input, JToken value)
    {
        switch (value)
        {
            case JObject source when source.ContainsKey("get"):
                Join(input, ReadUnit(source, "get", typeof(Unit)), (string?)source["port"], source);
                break;
            case JArray values when input is ValueInput<IReadOnlyList<bool>> list:
                var entries = values.Select(ReadCondition).ToList();
                list.Source = new ValueOutput<IReadOnlyList<bool>>(() => [.. entries.Select(entry => entry.Value)]);
                break;
            case JValue { Value: string text } when text.StartsWith(Reference, StringComparison.Ordinal):
                if (typeof(EngineObject).IsAssignableFrom(input.Type) && !text.Contains('.'))
                    input.Fill(FindPart(value, text, input.Type));
                else
                    joins.Add(() => Join(input, Named(value, text[1..].Split('.')[0]), text.Split('.').ElementAtOrDefault(1), value));
                break;
            default:
                input.Fill(ReadLiteral(value, input.Type));
                break;
        }
    }

    private ValueInput<bool> ReadCondition(JToken value)
    {
        var condition = new ValueInput<bool>(false);
        ReadValue(condition, value);
        return condition;
    }

    /// <summary>Finds an object or component. "#" is the object that the graph belongs to, and "#/Child" is one of its children.</summary>
    private object? FindPart(JToken place, string reference, Type type)
    {
        if (owner is null)
            return null;

        var part = reference == Reference ? owner : owner.Transform.Find(reference[2..])?.SceneObject;
        return type == typeof(SceneObject) ? part : part?.Components.FirstOrDefault(type.IsInstanceOfType)
            ?? throw Refuse(place, $"{owner.Name} has no {type.Name} at \"{reference}\".");
    }

    private Unit Named(JToken place, string id) => named.GetValueOrDefault(id) ?? throw Refuse(place, $"No unit has the id \"{id}\".");

    private static object? ReadLiteral(JToken value, Type type)
    {
        try
        {
            return FieldJson.ReadValue(value, type);
        }
        catch (Exception e) when (e is JsonException or ArgumentException or FormatException)
        {
            throw Refuse(value, e.Message);
        }
    }

    private static void Join(List<ControlOutput> exits, Unit next, JToken place)
    {
        var entrance = next.Ports.Select(port => port.Value).OfType<ControlInput>().FirstOrDefault()
            ?? throw Refuse(place, $"{next.GetType().Name} only gives values, and no flow can enter it.");
        exits.ForEach(exit => exit.Next = entrance);
    }

    private static void Join(IValueInput input, Unit source, string? port, JToken place)
    {
        var output = port is null ? source.Ports.Select(known => known.Value).FirstOrDefault(input.TryJoin) : source.FindPort(port);
        if (output is null || !input.TryJoin(output))
            throw Refuse(place, $"{source.GetType().Name} gives no {input.Type.Name}{(port is null ? "" : $" \"{port}\"")}.");
    }

    private static JsonSerializationException Refuse(JToken place, string problem)
    {
        IJsonLineInfo line = place;
        return new JsonSerializationException(problem, place.Path, line.LineNumber, line.LinePosition, null);
    }
}
