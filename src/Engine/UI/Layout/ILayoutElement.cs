namespace Engine.UI;

/// <summary>Tells the layout which size its object wants. Axis 0 is horizontal, axis 1 vertical. A negative size means no preference.</summary>
public interface ILayoutElement
{
    /// <summary>If several components of an object want a size, the highest priority counts; if priorities are equal, the largest size.</summary>
    int LayoutPriority => 0;

    /// <summary>Called before the sizes of an axis are read, and after the children were measured.</summary>
    void Measure(int axis)
    {
    }

    float MinSize(int axis);

    float PreferredSize(int axis);

    /// <summary>The object's share of the space that is left over.</summary>
    float FlexibleSize(int axis);
}
