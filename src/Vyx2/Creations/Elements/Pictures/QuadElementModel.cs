/*
 * Stores a quad's colours, of which only the first is shown.
 */
namespace Vyx2.Creations;

public sealed class QuadElementModel() : ColorableUGCElementModel(UGCElementType.Quad);
