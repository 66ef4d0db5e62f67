namespace Engine.UI;

/// <summary>Can take its object out of the group around it.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
