namespace Vell.Rules;

/// <summary>The seasonal look.</summary>
public enum ConceptType { Default, Noel, Valentine, SaintPatricks, Easter }
