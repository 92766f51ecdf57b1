namespace Places.House;

/// <summary>How late it is outside the windows.</summary>
enum Daytime { Morning, Day, Evening, Night }
