namespace Vyx2.Creations;

/// <summary>Holds the selected piece of furniture, which is shared by the code that selects it and the code that frames it.</summary>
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

    /// <summary>Clears the selection without raising an event.</summary>
    public void Dispose() => selectedElement = null;
}
