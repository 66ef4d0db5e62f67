namespace Engine.UI;

/// <summary>Tells layout how much room its object wants. Axis 0 runs across, 1 up; a negative size says nothing.</summary>
public interface ILayoutElement
{
    /// <summary>Where several components of an object speak, the highest priority counts; among equals, the largest size.</summary>
    int LayoutPriority => 0;

    /// <summary>Called before the sizes of an axis are read; the children have been asked before.</summary>
    void Measure(int axis)
    {
    }

    float MinSize(int axis);

    float PreferredSize(int axis);

    /// <summary>The share of the room that is left over.</summary>
    float FlexibleSize(int axis);
}
