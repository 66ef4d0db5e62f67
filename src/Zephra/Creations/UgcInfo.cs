namespace Zephra.Creations;

/// <summary>A creation as the lists of creations have it.</summary>
public sealed class UgcInfo : ObservableObject
{
    public List<ResourceGraphData> Resources { get; set; } = [];
}
