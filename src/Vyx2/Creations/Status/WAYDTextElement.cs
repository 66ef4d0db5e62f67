using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Binds an input field to the text of a status.</summary>
public sealed class WAYDTextElement : UGCElement
{
    /// <summary>The first one below the object, unless another is set.</summary>
    public InputField? InputFieldTemplate { get; set; }

    public void Setup()
    {
        InputFieldTemplate ??= this.GetInChildren<InputField>(includeInactive: true);
        InputFieldTemplate?.Changed.Remove(OnFieldUpdate);
        InputFieldTemplate?.Changed.Add(OnFieldUpdate);
    }

    public override UGCElementModel? GetModel() => GetTextModel();

    /// <summary>Makes a model where there is none; null for one of another class.</summary>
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

    /// <summary>The component stays, for it is the one that knows the field when the next status is loaded.</summary>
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
