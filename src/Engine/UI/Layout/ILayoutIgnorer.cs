namespace Engine.UI;

/// <summary>Can exclude its object from the layout group around it.</summary>
public interface ILayoutIgnorer
{
    bool IgnoresLayout { get; }
}
