namespace Vell.Rules;

public enum ProductDiscountType { Default, Bonus, Product }
