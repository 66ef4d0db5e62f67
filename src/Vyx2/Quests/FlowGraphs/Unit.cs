namespace Vyx2.Quests;

/// <summary>A node of a flow graph. Its ports have keys, by which the graph's file joins them.</summary>
[Authored]
public abstract class Unit
{
    private readonly Dictionary<string, IPort> ports = [];

    /// <summary>In the order of their declaration.</summary>
    public IEnumerable<KeyValuePair<string, IPort>> Ports => ports;

    /// <summary>The object that the graph sits on; none while its file is only checked.</summary>
    internal SceneObject? Owner { get; set; }

    /// <summary>Fails for a key that the unit does not have.</summary>
    public T Port<T>(string key)
        where T : IPort => (T)ports[key];

    public IPort? FindPort(string key) => ports.GetValueOrDefault(key);

    protected ControlInput AddControlInput(string key, Func<ControlOutput?> enter) => Add(key, new ControlInput(_ => Task.FromResult(enter())));

    /// <summary>Adds an input whose work may take time; the token ends with the graph.</summary>
    protected ControlInput AddControlInput(string key, Func<CancellationToken, Task<ControlOutput?>> enter) => Add(key, new ControlInput(enter));

    protected ControlOutput AddControlOutput(string key) => Add(key, new ControlOutput());

    /// <summary>Adds an input that every graph has to join or fill in.</summary>
    protected ValueInput<T> AddValueInput<T>(string key) => Add(key, new ValueInput<T>(default!) { IsRequired = true });

    protected ValueInput<T> AddValueInput<T>(string key, T defaultValue) => Add(key, new ValueInput<T>(defaultValue));

    protected ValueOutput<T> AddValueOutput<T>(string key, Func<T> read) => Add(key, new ValueOutput<T>(read));

    protected void RemovePort(string key) => ports.Remove(key);

    /// <summary>Gives a unit as many inputs as its author wants: "UI: 0", "UI: 1" and so on.</summary>
    protected void Resize(List<ValueInput<string>> inputs, int count)
    {
        while (inputs.Count > count)
        {
            inputs.RemoveAt(inputs.Count - 1);
            RemovePort($"UI: {inputs.Count}");
        }

        while (inputs.Count < count)
            inputs.Add(AddValueInput($"UI: {inputs.Count}", ""));
    }

    private T Add<T>(string key, T port)
        where T : IPort
    {
        ports.Add(key, port);
        return port;
    }
}
