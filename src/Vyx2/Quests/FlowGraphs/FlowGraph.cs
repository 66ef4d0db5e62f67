using Newtonsoft.Json.Linq;

namespace Vyx2.Quests;

/// <summary>What happens in a quest or around a thing, as a text file says it. Loading finds every slip of the pen.</summary>
public sealed class FlowGraph : ConfigAsset
{
    [Authored]
    public JToken Flows { get; set; } = new JArray();

    /// <summary>Makes units for one object; they remember what happened to them, so that nobody shares them.</summary>
    public IReadOnlyList<FlowEventUnit> CreateFlows(SceneObject? owner) => new FlowReader(owner).Read(Flows);

    protected override void OnRead() => CreateFlows(owner: null);
}
