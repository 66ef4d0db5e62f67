using Newtonsoft.Json.Linq;

namespace Vyx2.Quests;

/// <summary>
/// A flow graph: a text file that describes what happens in a quest or with an object. Mistakes in it are reported when it is loaded.
/// </summary>
public sealed class FlowGraph : ConfigAsset
{
    [Authored]
    public JToken Flows { get; set; } = new JArray();

    /// <summary>Creates the units for one object. They have a state of their own, so they cannot be shared between objects.</summary>
    public IReadOnlyList<FlowEventUnit> CreateFlows(SceneObject? owner) => new FlowReader(owner).Read(Flows);

    protected override void OnRead() => CreateFlows(owner: null);
}
