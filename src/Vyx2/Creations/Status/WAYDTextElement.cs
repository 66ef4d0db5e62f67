using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Connects an input field with the text of a status.</summary>
public sealed class WAYDTextElement : UGCElement
{
    /// <summary>The input field; by default the first one among the children of this object.</summary>
    public InputField? InputFieldTemplate { get; set; }

    public void Setup()
    {
        InputFieldTemplate ??= this.GetInChildren<InputField>(includeInactive: true);
        InputFieldTemplate?.Changed.Remove(OnFieldUpdate);
        InputFieldTemplate?.Changed.Add(OnFieldUpdate);
    }

    public override UGCElementModel? GetModel() => GetTextModel();

    /// <summary>Returns the model, and creates it if there is none. Returns null if the model has another class.</summary>
    public WAYDTextElementModel? GetTextModel() => (model ??= new WAYDTextElementModel()) as WAYDTextElementModel;

    public override Task OnModelUpdated()
    {
        if (model is WAYDTextElementModel status)
            InputFieldTemplate?.SetSilently(status.Text ?? "");
        else
            Log.Warning($"WAYDTextElement: Model was not WAYDTextElementModel {model?.Type}");
        return Task.CompletedTask;
    }

    public override Bounds GetBounds() => throw new NotImplementedException("A status has no place in the world.");

    /// <summary>Clears the element, but keeps the component, because it is needed for the next status that is loaded.</summary>
    public override void Destroy()
    {
        InputFieldTemplate.OrNull()?.Changed.Remove(OnFieldUpdate);
        model = null;
    }

    private void OnFieldUpdate(string text)
    {
        InputFieldTemplate!.TranslateSmiley(checkLastWord: false);
        GetTextModel()?.Text = InputFieldTemplate!.Text;
    }
}
