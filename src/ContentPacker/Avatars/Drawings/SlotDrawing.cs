using System.Xml.Linq;

namespace ContentPacker.Avatars;

/// <summary>A group of a drawing that names its slot.</summary>
internal sealed record SlotDrawing(XElement Element)
{
    public const string SlotAttribute = "data-slot";

    public string Slot => (string)Element.Attribute(SlotAttribute)!;

    public string? State => (string?)Element.Attribute("data-state");
}
