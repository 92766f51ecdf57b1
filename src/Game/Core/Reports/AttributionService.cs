namespace Game.Core.Reports;

/// <summary>Would tell from which advertisement a family came. Nothing starts it here, so it asks and tells nothing.</summary>
public sealed class AttributionService : ComponentService;
