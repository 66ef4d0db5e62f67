namespace Vyx2.Quests;

/// <summary>Base class for the nodes of a flow graph. Its ports have keys by which the graph's file refers to them.</summary>
[Authored]
public abstract class Unit
{
    private readonly Dictionary<string, IPort> ports = [];

    /// <summary>All ports, in the order in which they were added.</summary>
    public IEnumerable<KeyValuePair<string, IPort>> Ports => ports;

    /// <summary>The object that the graph belongs to. Null while the file is only checked.</summary>
    internal SceneObject? Owner { get; set; }

    /// <summary>Gets a port. Throws if the unit has none with this key.</summary>
    public T Port<T>(string key)
        where T : IPort => (T)ports[key];

    public IPort? FindPort(string key) => ports.GetValueOrDefault(key);

    protected ControlInput AddControlInput(string key, Func<ControlOutput?> enter) => Add(key, new ControlInput(_ => Task.FromResult(enter())));

    /// <summary>Adds an entrance for work that may take time. The token is cancelled when the graph is destroyed.</summary>
    protected ControlInput AddControlInput(string key, Func<CancellationToken, Task<ControlOutput?>> enter) => Add(key, new ControlInput(enter));

    protected ControlOutput AddControlOutput(string key) => Add(key, new ControlOutput());

    /// <summary>Adds an input without a default. Every graph that uses the unit must provide a value.</summary>
    protected ValueInput<T> AddValueInput<T>(string key) => Add(key, new ValueInput<T>(default!) { IsRequired = true });

    protected ValueInput<T> AddValueInput<T>(string key, T defaultValue) => Add(key, new ValueInput<T>(defaultValue));

    protected ValueOutput<T> AddValueOutput<T>(string key, Func<T> read) => Add(key, new ValueOutput<T>(read));

    protected void RemovePort(string key) => ports.Remove(key);

    /// <summary>Changes the number of inputs of a unit. They are named "UI: 0", "UI: 1" and so on.</summary>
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
