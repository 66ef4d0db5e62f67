using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The creation whose list of players is shown, and their number.</summary>
public sealed class WhoLovedYourUGCViewModel : ViewModel
{
    public string UgcID { get; set; } = "";

    public int Loves { get; set => SetField(ref field, value); }
}
