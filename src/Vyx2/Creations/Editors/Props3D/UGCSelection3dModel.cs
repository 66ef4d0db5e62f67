namespace Vyx2.Creations;

/// <summary>The selected piece of furniture, shared by whoever selects and whoever frames it.</summary>
public sealed class UGCSelection3dModel : ConfigAsset
{
    private UGCElement? selectedElement;

    public event Action<UGCElement?>? SelectedElementUpdated;

    [NotAuthored]
    public UGCElement? SelectedElement
    {
        get => selectedElement.OrNull();
        set
        {
            if (value == selectedElement)
                return;

            selectedElement = value;
            SelectedElementUpdated?.Invoke(value);
        }
    }

    /// <summary>Tells nobody.</summary>
    public void Dispose() => selectedElement = null;
}
