namespace Vyx2.Quests;

/// <summary>A node of a flow graph. Its ports have keys, by which the graph's file joins them.</summary>
public abstract class Unit
{
    private readonly Dictionary<string, IPort> ports = [];

    /// <summary>Fails for a key that the unit does not have.</summary>
    public T Port<T>(string key)
        where T : IPort => (T)ports[key];

    protected ControlInput AddControlInput(string key, Func<ControlOutput?> enter) => Add(key, new ControlInput(enter));

    protected ControlOutput AddControlOutput(string key) => Add(key, new ControlOutput());

    protected ValueInput<T> AddValueInput<T>(string key, T defaultValue) => Add(key, new ValueInput<T>(defaultValue));

    protected ValueOutput<T> AddValueOutput<T>(string key, Func<T> read) => Add(key, new ValueOutput<T>(read));

    protected void RemovePort(string key) => ports.Remove(key);

    private T Add<T>(string key, T port)
        where T : IPort
    {
        ports.Add(key, port);
        return port;
    }
}
