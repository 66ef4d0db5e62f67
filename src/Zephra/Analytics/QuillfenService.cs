namespace Zephra.Analytics;

public sealed class QuillfenService : IQuillfenService;
